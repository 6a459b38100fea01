/*
 * Lets the user choose the accent colour of a new dashboard and then start its creation. The look
 * is held by the parent: a press on a swatch sends a whole new look up through `onChange`, and the
 * look that comes back down redraws the preview, the accent's name and the selected swatch
 * together. Only the ring and check animation is local to a swatch. The picker scrolls, while the
 * create button sits apart from it in the footer.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useEffect } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';
import { useT } from '@/i18n/translate';
import { selectedProps } from '@/platform/accessibility/selectedProps';
import { Button } from '@/ui/controls/Button';
import { CheckIcon } from '@/ui/icons/icons';
import { StickyFooter } from '@/ui/screen/StickyFooter';
import { AppText } from '@/ui/text/AppText';
import { colors, mixColors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { tap } from '@/ui/tokens/haptics';
import { SPRING } from '@/ui/tokens/motion';
import { absoluteFill } from '@/ui/tokens/shape';
import { groupLabelText } from '@/ui/tokens/textStyles';
import { LOOK_ACCENTS, type DashboardLook } from './dashboardLook';
import { LookPreview } from './LookPreview';

/**
 * `onChange` gets a complete look, not a patch: the picker copies the current one and replaces
 * `accent`, so a field added to the look later survives a change of colour.
 */
type PickerProps = { look: DashboardLook; onChange: (look: DashboardLook) => void };

export function DashboardLookStep({
  creating,
  onCreate,
  ...picker
}: PickerProps & { creating: boolean; onCreate: () => void }) {
  const t = useT();
  return (
    <>
      <ScrollView contentContainerStyle={styles.content}>
        <DashboardLookPicker {...picker} />
      </ScrollView>
      <StickyFooter>
        <Button
          haptic={false}
          label={t(creating ? 'dash.newCreatingBtn' : 'dash.look.create')}
          loading={creating}
          onPress={onCreate}
        />
      </StickyFooter>
    </>
  );
}

function DashboardLookPicker({ look, onChange }: PickerProps) {
  const t = useT();
  // The match is by exact string, so the same colour in another letter case finds nothing.
  // `chosen` is then undefined, the caption beside the label is left out and no swatch is marked
  // as selected.
  const chosen = LOOK_ACCENTS.find(({ value }) => value === look.accent);
  return (
    <>
      <AppText role="heading" style={styles.heading}>
        {t('dash.look.heading')}
      </AppText>
      <AppText style={styles.sub}>{t('dash.look.sub')}</AppText>
      <LookPreview look={look} />
      <View style={[styles.row, styles.label]}>
        <AppText style={groupLabelText}>{t('dash.look.accent')}</AppText>
        {chosen && <AppText variant="caption">{t(chosen.nameKey)}</AppText>}
      </View>
      <View style={styles.row}>
        {LOOK_ACCENTS.map(({ value, nameKey }) => (
          <Swatch
            key={value}
            color={value}
            name={t(nameKey)}
            selected={value === look.accent}
            onPick={() => onChange({ ...look, accent: value })}
          />
        ))}
      </View>
    </>
  );
}

type SwatchProps = { color: string; name: string; selected: boolean; onPick: () => void };

function Swatch({ color, name, selected, onPick }: SwatchProps) {
  // Starts at its resting value, so the swatch that is selected when the step opens shows its ring
  // and check at once instead of springing in.
  const shown = useSharedValue(selected ? 1 : 0);
  // One shared value drives both ring and check, which keeps them in step. When the selection
  // moves, the old swatch springs to 0 while the new one springs to 1.
  useEffect(() => shown.set(withSpring(selected ? 1 : 0, SPRING)), [shown, selected]);
  // At rest unselected the ring is transparent at scale 0.82; selected it is opaque at full size.
  // Halfway, at 0.5, it has scale 0.82 + 0.09 = 0.91.
  const ring = useAnimatedStyle(() => ({
    opacity: shown.get(),
    transform: [{ scale: 0.82 + 0.18 * shown.get() }],
  }));
  // The check grows from further down than the ring: at 0.5 its scale is 0.4 + 0.3 = 0.7, so it
  // seems to pop out of the face.
  const check = useAnimatedStyle(() => ({
    opacity: shown.get(),
    transform: [{ scale: 0.4 + 0.6 * shown.get() }],
  }));
  return (
    <Pressable
      role="button"
      aria-label={name}
      {...selectedProps(selected)}
      style={styles.swatch}
      onPress={() => {
        // A press on the current accent stops here, before the haptic, so the user feels a tap
        // only when something changes.
        if (selected) return;
        tap();
        onPick();
      }}
    >
      <Animated.View style={[styles.ring, { borderColor: color }, ring]} />
      <LinearGradient
        colors={[mixColors(color, '#FFFFFF', 0.32), color]}
        start={{ x: 0.2, y: 0 }}
        end={{ x: 0.8, y: 1 }}
        style={styles.face}
      />
      <Animated.View style={check}>
        <CheckIcon size={18} color="#FFFFFF" />
      </Animated.View>
    </Pressable>
  );
}

/**
 * The swatch sizes belong together: at the full width of 54 the ring's radius of 27 makes a
 * circle, and the face, inset by 5 on each side, is 44 wide with radius 22. Change one and the
 * others must follow.
 */
const styles = StyleSheet.create({
  content: { padding: 20, paddingBottom: 120 },
  heading: { fontFamily: fonts.bodySemi, fontSize: 24, lineHeight: 30 },
  sub: {
    marginTop: 6,
    marginBottom: 18,
    fontSize: 14,
    lineHeight: 20,
    color: colors.textSecondary,
  },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  label: { marginTop: 22, marginBottom: 10 },
  swatch: { flex: 1, maxWidth: 54, aspectRatio: 1, alignItems: 'center', justifyContent: 'center' },
  ring: { ...absoluteFill, borderWidth: 2, borderRadius: 27 },
  face: { position: 'absolute', top: 5, right: 5, bottom: 5, left: 5, borderRadius: 22 },
});
