/*
 * Edits the icon and colour of a trigger in a sheet, with a preview on top. It keeps no state:
 * each choice goes out as a complete style through `onChange`, and the parent has to pass it back
 * as `style` for the preview to follow. Cancel and closing the sheet both call `onClose`, Done
 * calls `onDone`.
 */
import { StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { ScheduleAvatar } from '@/looks/avatars/ScheduleAvatar';
import { GroupLabel } from '@/ui/lists/InsetGroup';
import { Sheet } from '@/ui/sheet/Sheet';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { sectionTitle } from '@/ui/tokens/textStyles';
import { ColorChoices, GlyphChoices } from '../avatar/choices';
import { TextButton } from '../TextButton';
import { NEUTRAL_TRIGGER, type TriggerStyle } from './feedEntry';

/**
 * The names offered, in display order. `trigger` is read out with the neutral label, as
 * `glyphLabel` has no entry for it.
 */
const GLYPHS = ['trigger', 'bolt', 'bell', 'eye', 'flag', 'spark', 'wave'] as const;
const COLORS = ['neutral', 'blue', 'violet', 'teal', 'coral', 'amber', 'graphite'] as const;

type Props = {
  /** The unsaved choice; null hides the editor. */
  style: TriggerStyle | null;
  /**
   * Gets both fields each time, the untouched one copied from the shown style. From a neutral icon
   * on blue, choosing `bell` reports `bell` with blue.
   */
  onChange: (style: TriggerStyle) => void;
  /**
   * Carries no style, so saving relies on the parent having kept the last one from `onChange`.
   */
  onDone: () => void;
  onClose: () => void;
};

export function TriggerIconEditor({ style, onChange, onDone, onClose }: Props) {
  const t = useT();
  // Gives the preview and the choices something to draw while the sheet is hidden and `style` is
  // null.
  const shown = style ?? NEUTRAL_TRIGGER;
  return (
    <Sheet visible={style !== null} onClose={onClose}>
      <View style={styles.header}>
        <TextButton label={t('common.cancel')} onPress={onClose} />
        <AppText role="heading" style={styles.title}>
          {t('pulse.triggerAvatarTitle')}
        </AppText>
        <TextButton label={t('common.done')} onPress={onDone} />
      </View>
      <View style={styles.preview}>
        <ScheduleAvatar avatar={shown} size={76} />
        <AppText style={styles.hint}>{t('pulse.triggerAvatarHint')}</AppText>
      </View>
      <GroupLabel>{t('pulse.icon')}</GroupLabel>
      <GlyphChoices
        glyphs={GLYPHS}
        value={shown.icon}
        onChange={(icon) => onChange({ ...shown, icon })}
      />
      <GroupLabel>{t('pulse.background')}</GroupLabel>
      <ColorChoices
        colors={COLORS}
        value={shown.color}
        onChange={(color) => onChange({ ...shown, color })}
      />
      <View style={styles.reset}>
        <TextButton label={t('pulse.resetNeutral')} onPress={() => onChange(NEUTRAL_TRIGGER)} />
      </View>
    </Sheet>
  );
}

/**
 * The title takes the room between the two text buttons, so it is centred in that space and shifts
 * if their labels differ in width.
 */
const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: { ...sectionTitle, flex: 1, fontSize: 17, textAlign: 'center' },
  preview: { alignItems: 'center', gap: 12, marginTop: 14 },
  hint: { fontSize: 13, lineHeight: 18, textAlign: 'center', color: colors.textTertiary },
  reset: { alignItems: 'center', marginTop: 14 },
});
