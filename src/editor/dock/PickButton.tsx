/*
 * Draws the round button that toggles pick mode, the hint bubble above it, and the cover that
 * takes the text field's place while picking. Neither component holds the mode: the owner passes
 * it in with the callbacks. The one piece of local state is the animated visibility of the hint,
 * which follows the hint text. Button and cover share a height and a look, so the row keeps its
 * shape when the mode changes.
 */
import { useEffect } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated, {
  ReduceMotion,
  useAnimatedStyle,
  useReducedMotion,
  useSharedValue,
  withDelay,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import { useT } from '@/i18n/translate';
import { selectedProps } from '@/platform/accessibility/selectedProps';
import { TapTarget } from '@/ui/controls/TapTarget';
import { CloseIcon } from '@/ui/icons/icons';
import { lineIcon } from '@/ui/icons/lineIcon';
import { AppText } from '@/ui/text/AppText';
import { colors, withAlpha } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { whiteFieldShadow } from '@/ui/tokens/shape';
import { TapButton } from '../TapButton';

/**
 * Also sets the hint's distance from the bottom and the cover's least height, so these follow a
 * change of size.
 */
const PICK_BUTTON_SIZE = 54;
/**
 * Time at full opacity. With 200 ms to fade in and 240 ms to fade out, a hint lasts 7440 ms.
 */
const PICK_HINT_MS = 7000;

const PinAddIcon = lineIcon('M5.5 18.5v-6.5A6.5 6.5 0 1 1 12 18.5H5.5ZM12 9.5v5M9.5 12h5', {
  size: 26,
  color: colors.brand,
  strokeWidth: 1.7,
});

type Props = {
  on: boolean;
  disabled: boolean;
  label: string;
  /**
   * Null hides the hint early, in 120 ms.
   */
  hint: string | null;
  onPress: () => void;
};

/** Turns pick mode on and off. A new hint shows above it for a few seconds. */
export function PickButton({ on, disabled, label, hint, onPress }: Props) {
  const shown = useSharedValue(0);
  // With reduced motion the hint only fades; otherwise it also rises by 8.
  const rise = useReducedMotion() ? 0 : 8;
  // Runs when the text changes, not on each render, so the same hint doesn't start its time again.
  // ReduceMotion.Never applies to the delay: with reduced motion the wait would otherwise be
  // skipped and the hint would vanish at once.
  useEffect(() => {
    shown.set(
      hint
        ? withSequence(
            withTiming(1, { duration: 200 }),
            withDelay(PICK_HINT_MS, withTiming(0, { duration: 240 }), ReduceMotion.Never),
          )
        : withTiming(0, { duration: 120 }),
    );
  }, [hint, shown]);
  const hintStyle = useAnimatedStyle(() => ({
    opacity: shown.get(),
    transform: [{ translateY: (1 - shown.get()) * rise }],
  }));
  // Leaves 16 free on each side of a narrow screen: a width of 360 gives 328, while 390 reaches
  // the limit of 340.
  const hintWidth = Math.min(340, useWindowDimensions().width - 32);

  return (
    <View>
      <Animated.View
        aria-hidden
        pointerEvents="none"
        style={[styles.hint, { width: hintWidth }, hintStyle]}
      >
        <View style={styles.arrow} />
        <View style={styles.hintBody}>
          <AppText style={styles.hintText}>{hint}</AppText>
        </View>
      </Animated.View>
      <TapTarget
        aria-label={label}
        {...selectedProps(on)}
        disabled={disabled}
        hitSlop={4}
        onPress={onPress}
        style={[styles.button, on && styles.on, disabled && styles.disabled]}
        pressedStyle={styles.pressed}
      >
        <PinAddIcon color={on ? colors.card : colors.brand} />
      </TapTarget>
    </View>
  );
}

/** Covers the text field while a place is being picked. */
export function PickCover({ text, onCancel }: { text: string; onCancel: () => void }) {
  const t = useT();
  return (
    <View style={styles.cover}>
      <AppText numberOfLines={1} style={styles.coverText}>
        {text}
      </AppText>
      <TapButton
        label={t('dashEditor.pickCancel')}
        hitSlop={6}
        style={styles.cancel}
        onPress={onCancel}
      >
        <CloseIcon size={16} color={colors.textSecondary} />
      </TapButton>
    </View>
  );
}

/**
 * Shared by the bubble and its arrow, a rotated square partly behind the bubble, so that the two
 * look like one shape.
 */
const HINT_FILL = '#262B3D';
const centered = { alignItems: 'center', justifyContent: 'center' } as const;
/**
 * Half the button's size as radius makes the button a circle and gives the cover round ends.
 */
const whiteField = {
  borderRadius: PICK_BUTTON_SIZE / 2,
  backgroundColor: colors.card,
  boxShadow: whiteFieldShadow,
};

/**
 * The arrow's centre is at 18 + 9 = 27, the middle of the 54 wide button. The cancel circle of 36
 * in a cover of 54 leaves 9 above and below, which matches the cover's right padding.
 */
const styles = StyleSheet.create({
  button: { ...whiteField, ...centered, width: PICK_BUTTON_SIZE, height: PICK_BUTTON_SIZE },
  on: {
    backgroundColor: colors.brand,
    boxShadow: `0 10px 24px -8px ${withAlpha(colors.brand, 0.6)}`,
  },
  pressed: { transform: [{ scale: 0.95 }] },
  disabled: { opacity: 0.45 },
  hint: {
    position: 'absolute',
    left: 0,
    bottom: PICK_BUTTON_SIZE,
    paddingBottom: 14,
    alignItems: 'flex-start',
  },
  hintBody: {
    paddingHorizontal: 14,
    paddingVertical: 10,
    borderRadius: 14,
    backgroundColor: HINT_FILL,
  },
  hintText: { fontFamily: fonts.bodyMedium, fontSize: 13.5, lineHeight: 19, color: colors.card },
  arrow: {
    position: 'absolute',
    left: 18,
    bottom: 7,
    width: 18,
    height: 18,
    borderRadius: 3,
    backgroundColor: HINT_FILL,
    transform: [{ rotate: '45deg' }],
  },
  cover: {
    ...whiteField,
    flex: 1,
    minHeight: PICK_BUTTON_SIZE,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingLeft: 18,
    paddingRight: 9,
  },
  coverText: { flex: 1, fontFamily: fonts.bodyMedium, color: colors.brand },
  cancel: { ...centered, width: 36, height: 36, borderRadius: 18, backgroundColor: colors.bg },
});
