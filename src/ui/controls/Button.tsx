/*
 * Draws the pill button in three variants and puts its own work around the caller's `onPress`: a
 * haptic, then the removal of a failure toast that the press is retrying. `disabled` and `loading`
 * both stop presses, but they look different. The measured width goes into state and from there to
 * the shine, which needs it to cross the whole button.
 */
import { useRef, useState, type ReactNode } from 'react';
import { Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useT } from '@/i18n/translate';
import { FittingText } from '@/platform/display/fittingText';
import { dismissFailure, failureCount } from '../feedback/toast';
import { RainbowSpinner } from '../motion/RainbowSpinner';
import { colors } from '../tokens/colors';
import { fonts } from '../tokens/fonts';
import { tap } from '../tokens/haptics';
import { radii } from '../tokens/shape';
import { ButtonShine } from './ButtonShine';

type Props = {
  label: string;
  onPress: () => void;
  disabled?: boolean;
  /** Shows a spinner and ignores presses. */
  loading?: boolean;
  variant?: 'primary' | 'ghost' | 'danger';
  style?: StyleProp<ViewStyle>;
  /** Off where the outcome of the action gives a haptic of its own. */
  haptic?: boolean;
  /** Adds a periodic shine to a primary button. */
  shine?: boolean;
  /**
   * Passed on to the shine as a fixed position; it has no effect unless `shine` is on and the
   * variant is primary.
   */
  shineProgress?: number;
  /**
   * Gives way to the spinner while the button is loading.
   */
  icon?: ReactNode;
};

export function Button(props: Props) {
  const { label, onPress, disabled = false, loading = false, variant = 'primary', icon } = props;
  const { haptic = true, shine = false, shineProgress, style } = props;
  const t = useT();
  // Stays 0 until the first layout, and the shine doesn't sweep before then.
  const [width, setWidth] = useState(0);
  // The failure count at this button's last press, or null before the first one. It is a ref
  // because a change needs no new render.
  const seenFailures = useRef<number | null>(null);
  const blocked = disabled || loading;
  const primary = variant === 'primary';

  function press() {
    if (haptic) tap();
    // A failure reported since this button's last press is most likely its own, and is being retried.
    if (seenFailures.current !== null && failureCount() > seenFailures.current) dismissFailure();
    // Read before `onPress`, so that a failure the action reports at once still counts as new at
    // the next press. With a count of 4 here and one failure after it, the next press finds 5 > 4
    // and dismisses the toast.
    seenFailures.current = failureCount();
    onPress();
  }

  return (
    <Pressable
      role="button"
      disabled={blocked}
      aria-disabled={blocked}
      aria-busy={loading}
      onPress={press}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      style={({ pressed }) => [
        styles.pill,
        styles[variant],
        primary && pressed && styles.primaryPressed,
        disabled && !loading && styles.dimmed,
        style,
      ]}
    >
      {primary && shine && <ButtonShine width={width} progress={shineProgress} />}
      {loading ? (
        <RainbowSpinner
          size={20}
          tone={primary ? 'light' : 'brand'}
          accessibilityLabel={t('common.loading')}
          style={styles.spinner}
        />
      ) : (
        icon != null && <View style={styles.icon}>{icon}</View>
      )}
      <FittingText minimumFontScale={0.78} style={[styles.label, styles[`${variant}Label`]]}>
        {label}
      </FittingText>
    </Pressable>
  );
}

/**
 * A variant needs two entries here, one under its own name for the fill and one ending in `Label`
 * for the text, because the component looks both up by key.
 */
const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 24,
    paddingVertical: 15,
    borderRadius: radii.button,
    overflow: 'hidden',
  },
  primary: { backgroundColor: colors.brand },
  primaryPressed: { backgroundColor: colors.brandPressed },
  ghost: { backgroundColor: colors.brandSoft },
  danger: { backgroundColor: colors.badSoft },
  dimmed: { opacity: 0.5 },
  spinner: { marginRight: 10 },
  icon: { marginRight: 8 },
  label: { flexShrink: 1, fontFamily: fonts.bodySemi, fontSize: 16, lineHeight: 20 },
  primaryLabel: { color: '#FFFFFF' },
  ghostLabel: { color: colors.brand },
  dangerLabel: { color: colors.bad },
});
