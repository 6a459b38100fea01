/*
 * Renders a whole card as one button. While `busy` is set, a spinner replaces the text and presses
 * are disabled, but the label stays as the accessible name.
 */
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { TapTarget } from '@/ui/controls/TapTarget';
import { RainbowSpinner } from '@/ui/motion/RainbowSpinner';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { cardBase } from '@/ui/tokens/shape';

/**
 * The caller owns `busy`; a press doesn't set it here.
 */
type Props = { label: string; busy?: boolean; style?: StyleProp<ViewStyle>; onPress: () => void };

/** A destructive action as a card of its own. */
export function DangerCard({ label, busy = false, style, onPress }: Props) {
  return (
    <TapTarget
      aria-label={label}
      aria-busy={busy}
      disabled={busy}
      onPress={onPress}
      style={[styles.card, busy && styles.busy, style]}
    >
      {busy ? <RainbowSpinner size={20} /> : <AppText style={styles.label}>{label}</AppText>}
    </TapTarget>
  );
}

/**
 * The spinner with its padding needs 20 + 2 × 12 = 44, less than the minimum of 52, so a one-line
 * card doesn't shrink when it turns busy.
 */
const styles = StyleSheet.create({
  card: { ...cardBase, minHeight: 52, padding: 12, alignItems: 'center', justifyContent: 'center' },
  busy: { opacity: 0.6 },
  label: { fontFamily: fonts.bodySemi, fontSize: 16, color: colors.bad, textAlign: 'center' },
});
