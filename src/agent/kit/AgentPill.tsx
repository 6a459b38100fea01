/*
 * Draws a rounded button whose look is put together from a size style and a kind style. The label
 * takes its font from the size, and the primary kind only changes its colour. While busy, a
 * spinner takes the place of the icon and the label, presses are blocked, and the label remains as
 * the accessible name.
 */
import type { ReactNode } from 'react';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { TapTarget } from '@/ui/controls/TapTarget';
import { RainbowSpinner } from '@/ui/motion/RainbowSpinner';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { radii } from '@/ui/tokens/shape';

type Props = {
  label: string;
  onPress: () => void;
  kind?: 'primary' | 'white' | 'plain';
  size?: 'sm' | 'lg';
  /**
   * Blocks presses as `disabled` does, but does not dim the pill.
   */
  busy?: boolean;
  disabled?: boolean;
  /** Takes the free width of its row. */
  fill?: boolean;
  icon?: ReactNode;
  style?: StyleProp<ViewStyle>;
  testID?: string;
};

/**
 * The order of the styles matters. `fill` follows the size, so its side padding of 8 replaces 16
 * or 20, and the caller's style comes last and wins. The height is fixed by the size, so the
 * change to a spinner does not make the row jump.
 */
export function AgentPill(props: Props) {
  const { label, kind = 'white', size = 'sm', busy = false, disabled = false, fill, icon } = props;
  const isPrimary = kind === 'primary';
  return (
    <TapTarget
      testID={props.testID}
      aria-label={label}
      aria-busy={busy}
      disabled={disabled || busy}
      onPress={props.onPress}
      pressedStyle={styles.pressed}
      style={[
        styles.pill,
        styles[size],
        styles[kind],
        fill && styles.fill,
        disabled && styles.disabled,
        props.style,
      ]}
    >
      {busy ? (
        <RainbowSpinner size={20} tone={isPrimary ? 'light' : 'brand'} />
      ) : (
        <>
          {icon}
          <AppText numberOfLines={1} style={[labels[size], isPrimary && labels.primary]}>
            {label}
          </AppText>
        </>
      )}
    </TapTarget>
  );
}

/**
 * `sm` centres itself and so does not stretch across a column; `lg` follows the alignment of its
 * parent.
 */
const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 7,
    maxWidth: '100%',
    borderRadius: radii.pill,
  },
  sm: { height: 38, paddingHorizontal: 16, alignSelf: 'center' },
  lg: { height: 50, paddingHorizontal: 20 },
  primary: { backgroundColor: colors.brand },
  white: { backgroundColor: colors.card, borderWidth: 1, borderColor: colors.line },
  plain: { backgroundColor: colors.bg },
  fill: { flex: 1, paddingHorizontal: 8 },
  pressed: { opacity: 0.7 },
  disabled: { opacity: 0.45 },
});

/**
 * `flexShrink` lets a long label give way beside an icon once the pill reaches its maximum width.
 */
const labels = StyleSheet.create({
  sm: { flexShrink: 1, fontFamily: fonts.bodyMedium, fontSize: 14.5, lineHeight: 18 },
  lg: { flexShrink: 1, fontFamily: fonts.bodySemi, fontSize: 15.5, lineHeight: 20 },
  primary: { color: colors.card },
});
