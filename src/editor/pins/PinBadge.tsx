/*
 * Draws a small brand-coloured disc, with one tighter corner at the bottom left, around a number
 * passed in; it holds no state.
 */
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';

/** A comment's number in the shape of its pin. */
export function PinBadge({ number }: { number: number }) {
  return (
    <View style={styles.badge}>
      <AppText style={styles.number}>{number}</AppText>
    </View>
  );
}

/**
 * A radius of 10 on a 20-wide box makes a circle, so the sides and radius must change together.
 */
const styles = StyleSheet.create({
  badge: {
    width: 20,
    height: 20,
    borderRadius: 10,
    borderBottomLeftRadius: 3,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.brand,
  },
  number: { fontFamily: fonts.bodyBold, fontSize: 11, color: colors.card },
});
