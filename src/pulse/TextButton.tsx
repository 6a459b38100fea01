/*
 * Draws a pressable label with an optional element on either side, leaving the caller no say in
 * its colours or size.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { TapTarget } from '@/ui/controls/TapTarget';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';

type Props = { label: string; onPress: () => void; leading?: ReactNode; trailing?: ReactNode };

/** A link-like button in the brand colour. */
export function TextButton({ label, onPress, leading, trailing }: Props) {
  return (
    <TapTarget hitSlop={8} onPress={onPress} style={styles.button}>
      {leading}
      <AppText style={styles.label}>{label}</AppText>
      {trailing}
    </TapTarget>
  );
}

/**
 * The label may shrink, so a long one wraps or narrows instead of pushing the trailing element out
 * of the row.
 */
const styles = StyleSheet.create({
  button: { flexDirection: 'row', alignItems: 'center', gap: 4, minHeight: 36 },
  label: { flexShrink: 1, fontFamily: fonts.bodySemi, color: colors.brand },
});
