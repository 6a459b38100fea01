/*
 * Shows a short label as a small rounded tag, in brand colours or in grey when `muted`.
 */
import { StyleSheet } from 'react-native';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';

export function Badge({ label, muted }: { label: string; muted?: boolean }) {
  // `muted` comes last so that its two colours win over those of `badge`.
  return <AppText style={[styles.badge, muted && styles.muted]}>{label}</AppText>;
}

/**
 * `overflow` clips the text's background to the rounded corners.
 */
const styles = StyleSheet.create({
  badge: {
    flexShrink: 0,
    paddingHorizontal: 9,
    paddingVertical: 4,
    borderRadius: 8,
    overflow: 'hidden',
    fontFamily: fonts.bodySemi,
    fontSize: 12,
    color: colors.brand,
    backgroundColor: colors.brandSoft,
  },
  muted: { color: colors.textSecondary, backgroundColor: colors.line },
});
