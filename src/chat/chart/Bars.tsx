/*
 * Draws each point as a row with its label and value above a horizontal bar. `barSpans` supplies
 * offsets and widths in percent, so the bars fit a track of any width without measuring it.
 */
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { barSpans } from './chartGeometry';
import { chartStyles, type DrawingProps } from './chartLook';

export function Bars({ points, format }: DrawingProps) {
  // `twoSided` is true once one value is negative; `barSpans` then puts zero at 50%, which the
  // marker's fixed `left` in the styles must match.
  const { bars, twoSided } = barSpans(points);
  return bars.map(({ label, value, left, width }, index) => (
    <View key={index} style={styles.row}>
      <View style={styles.texts}>
        <AppText style={chartStyles.label}>{label}</AppText>
        <AppText style={chartStyles.value}>{format(value)}</AppText>
      </View>
      <View style={styles.track}>
        <View style={[styles.bar, { left: `${left}%`, width: `${width}%` }]} />
        {twoSided && <View style={styles.zero} />}
      </View>
    </View>
  ));
}

const styles = StyleSheet.create({
  row: { gap: 6 },
  texts: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
  track: { height: 6, borderRadius: 3, backgroundColor: colors.brandSoft },
  bar: { position: 'absolute', height: 6, borderRadius: 3, backgroundColor: colors.brand },
  zero: {
    position: 'absolute',
    left: '50%',
    top: -2,
    width: 1,
    height: 10,
    backgroundColor: colors.textTertiary,
  },
});
