/*
 * Shows a floating panel in which a finger dragged over a colour field picks a colour. A touch
 * becomes a point from 0 to 1 on both axes, the point becomes a colour through `fieldColor`, and
 * the colour goes to the caller. In the other direction, `fieldPoint` places the marker for a
 * given colour when the panel mounts or opens. The caller owns both the open state and the fade
 * value, so the panel can stay mounted while it fades out.
 */
import { useState } from 'react';
import { Image, Pressable, StyleSheet, View } from 'react-native';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, type SharedValue } from 'react-native-reanimated';
import { useT } from '@/i18n/translate';
import { useStableCallback } from '@/lib/async/stableCallback';
import { clamp } from '@/lib/clamp';
import { inertProps } from '@/platform/accessibility/inertProps';
import { preventFling } from '@/platform/input/dragFling';
import { CloseIcon } from '@/ui/icons/icons';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { selection, tap } from '@/ui/tokens/haptics';
import { cardBase } from '@/ui/tokens/shape';
import ownSwatch from '../../../assets/agent-icons/own-swatch.png';
import fieldPicture from '../../../assets/agent-icons/palette-field.png';
import { fieldColor, fieldPoint } from '../color/ownColorField';

/** The image of the own-colour swatch while it has no colour to show. */
export const OWN_COLOR_RAINBOW = ownSwatch;

/**
 * Both the drawn height of the picture and the divisor for the vertical position. The two have to
 * agree, or the picked colour would not be the one under the finger.
 */
const FIELD_HEIGHT = 156;
/**
 * The diameter. Half of it is subtracted to centre the marker on its point.
 */
const MARKER = 30;

type Props = {
  /**
   * Runs from 0 (hidden) to 1 (in place) and trails behind `open`, which switches at once.
   */
  shown: SharedValue<number>;
  open: boolean;
  color: string;
  onColor: (color: string) => void;
  onClose: () => void;
};

/** Floats over the top of its container. */
export function OwnColorPanel({ shown, onClose, ...field }: Props) {
  const t = useT();
  // Halfway, at 0.5, the panel sits 3 points too high at a scale of 0.985.
  const dropIn = useAnimatedStyle(() => ({
    opacity: shown.get(),
    transform: [{ translateY: -6 * (1 - shown.get()) }, { scale: 0.97 + 0.03 * shown.get() }],
  }));

  function close() {
    tap();
    onClose();
  }

  // A closed panel is still mounted, so it has to be made inert and let touches through to what
  // lies below.
  return (
    <Animated.View
      {...(field.open ? null : inertProps)}
      style={[styles.panel, !field.open && styles.untouchable, dropIn]}
    >
      <View style={styles.titleRow}>
        <AppText style={styles.title}>{t('agent.iconOwnColor')}</AppText>
        <Pressable
          role="button"
          aria-label={t('agent.iconOwnClose')}
          hitSlop={6}
          onPress={close}
          style={styles.close}
        >
          <CloseIcon size={16} color={colors.textSecondary} />
        </Pressable>
      </View>
      <ColorField {...field} />
      <AppText variant="caption">{t('agent.iconOwnHint')}</AppText>
    </Animated.View>
  );
}

type Touch = { x: number; y: number };

function ColorField({ open, color, onColor }: Pick<Props, 'open' | 'color' | 'onColor'>) {
  // Never 0, because `pickAt` divides by it. The 1 stands in until the first layout.
  const [width, setWidth] = useState(1);
  const [point, setPoint] = useState(() => fieldPoint(color));
  const [held, setHeld] = useState(false);
  // Opening moves the marker to the current colour during the render, before the old position can
  // be seen. While the panel stays open the marker follows the finger and not the `color` prop.
  // Updating `wasOpen` first keeps this from running again on the next pass.
  const [wasOpen, setWasOpen] = useState(open);
  if (open !== wasOpen) {
    setWasOpen(open);
    if (open) setPoint(fieldPoint(color));
  }

  // On a field 300 wide, a touch at x 150, y 39 gives u 0.5 and v 0.25. A drag may leave the
  // field: x -20 is clamped to 0, so the edge colour is picked.
  const pickAt = useStableCallback(({ x, y }: Touch) => {
    const [u, v] = [clamp(x / width, 0, 1), clamp(y / FIELD_HEIGHT, 0, 1)];
    setPoint({ u, v });
    onColor(fieldColor(u, v));
  });
  const grab = useStableCallback((touch: Touch) => {
    setHeld(true);
    selection();
    preventFling();
    pickAt(touch);
  });
  const release = useStableCallback(() => setHeld(false));

  // With no minimum distance a plain tap picks a colour too. The callbacks set React state, so
  // they have to run on the JS thread. `onFinalize` also follows a cancelled gesture, so the
  // marker does not stay enlarged.
  const pan = usePanGesture({
    enabled: open,
    minDistance: 0,
    runOnJS: true,
    onBegin: grab,
    onUpdate: pickAt,
    onFinalize: release,
  });

  // For u 0.5 on a width of 300, `left` is 150 - 15 = 135. At the edges half of the marker hangs
  // outside the picture.
  const marker = {
    left: point.u * width - MARKER / 2,
    top: point.v * FIELD_HEIGHT - MARKER / 2,
    backgroundColor: fieldColor(point.u, point.v),
    transform: [{ scale: held && open ? 1.35 : 1 }],
  };
  return (
    <GestureDetector gesture={pan}>
      <View
        testID="color-field"
        collapsable={false}
        onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width || 1)}
      >
        <Image source={fieldPicture} resizeMode="stretch" fadeDuration={0} style={styles.picture} />
        <View style={[styles.marker, styles.untouchable, marker]} />
      </View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  panel: {
    ...cardBase,
    position: 'absolute',
    left: 12,
    right: 12,
    top: -2,
    padding: 14,
    paddingTop: 10,
    gap: 10,
    boxShadow: '0 12px 32px rgba(27, 40, 96, 0.2)',
  },
  untouchable: { pointerEvents: 'none' },
  titleRow: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { fontFamily: fonts.bodySemi },
  close: {
    width: 32,
    height: 32,
    borderRadius: 16,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.bg,
  },
  picture: { width: '100%', height: FIELD_HEIGHT, borderRadius: 14 },
  marker: {
    position: 'absolute',
    width: MARKER,
    height: MARKER,
    borderRadius: MARKER / 2,
    borderWidth: 3,
    borderColor: colors.card,
    boxShadow: '0 2px 8px rgba(18, 23, 43, 0.35)',
  },
});
