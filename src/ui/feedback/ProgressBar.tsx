/*
 * Draws a horizontal bar filled to a percentage and gives screen readers the same value with a
 * label.
 */
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { colors } from '../tokens/colors';

type Props = {
  percent: number;
  label: string;
  testID?: string;
  style?: StyleProp<ViewStyle>;
};

export function ProgressBar({ percent, label, testID, style }: Props) {
  // Values outside the range are clamped: 130 gives 100 and -5 gives 0. The width keeps fractions,
  // so 33.4 fills 33.4% but is announced as 33.
  const filled = Math.min(100, Math.max(0, percent));
  return (
    <View
      testID={testID}
      role="progressbar"
      aria-label={label}
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={Math.round(filled)}
      style={[styles.track, style]}
    >
      <View style={[styles.fill, { width: `${filled}%` }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  track: { height: 6, borderRadius: 3, overflow: 'hidden', backgroundColor: '#E9EBF4' },
  fill: { height: '100%', borderRadius: 3, backgroundColor: colors.brand },
});
