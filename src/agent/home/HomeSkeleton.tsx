/*
 * Draws a placeholder for the home without props or data: a line of five captioned circles, a
 * heading bar, and seven rows with an avatar disc and two text bars.
 */
import { StyleSheet, View } from 'react-native';
import { Skeleton, SkeletonLines } from '@/ui/placeholders/Skeleton';

/**
 * Indexes from 0 to count - 1, which can serve as keys because these placeholders never change
 * order.
 */
const times = (count: number) => Array.from({ length: count }, (_, index) => index);

export function HomeSkeleton() {
  return (
    <View aria-hidden style={styles.page}>
      <View style={styles.rings}>
        {times(5).map((ring) => (
          <View key={ring} style={styles.ring}>
            <Skeleton width={58} height={58} borderRadius={29} />
            <Skeleton width={46} height={10} />
          </View>
        ))}
      </View>
      <Skeleton width={140} height={20} />
      {times(7).map((row) => (
        <View key={row} style={styles.row}>
          <Skeleton width={48} height={48} borderRadius={24} />
          <View style={styles.bars}>
            <SkeletonLines widths={[55, 85]} />
          </View>
        </View>
      ))}
    </View>
  );
}

/**
 * Five circles need 5 × 68 + 4 × 12 = 388 points beside the left padding, so what overflows is
 * clipped instead of measured.
 */
const styles = StyleSheet.create({
  page: {
    flex: 1,
    gap: 20,
    overflow: 'hidden',
    paddingTop: 8,
    paddingLeft: 16,
    pointerEvents: 'none',
  },
  rings: { flexDirection: 'row', gap: 12, paddingBottom: 20 },
  ring: { width: 68, alignItems: 'center', gap: 10 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  bars: { flex: 1, gap: 10 },
});
