/*
 * Draws a ring of arcs, one per share of the total, above a two-column legend. Arcs and legend
 * rows take their colour by the same index, so the order of `points` ties them together. The ring
 * is hidden from screen readers, as the legend carries the same data in text.
 */
import { StyleSheet, View } from 'react-native';
import { Circle, G, Svg } from '@/platform/display/svg';
import { AppText } from '@/ui/text/AppText';
import { DONUT_COLORS, totalOf } from './chartGeometry';
import { chartStyles, type DrawingProps } from './chartLook';

const CENTRE = 78;
const RADIUS = 60;
const ROUND = 2 * Math.PI * RADIUS;
const GAP = 2;

export function Donut({ points, format }: DrawingProps) {
  // Needs a total above zero, which `drawnKind` ensures before `AnswerChart` picks a donut.
  const perUnit = ROUND / totalOf(points);
  return (
    <>
      <View aria-hidden style={styles.ring}>
        <Svg width={2 * CENTRE} height={2 * CENTRE}>
          <G fill="none" strokeWidth={20} transform={`rotate(-90 ${CENTRE} ${CENTRE})`}>
            {points.map(({ value }, index) => {
              // Values 1 and 3 get 94.2 and 282.7 of the 377 round, each less the gap. The second
              // arc's offset, 377 - 94.2, starts it a quarter turn on. A share no longer than the
              // gap draws no arc but keeps its legend row.
              const dash = value * perUnit - GAP;
              return (
                dash > 0 && (
                  <Circle
                    key={index}
                    cx={CENTRE}
                    cy={CENTRE}
                    r={RADIUS}
                    stroke={DONUT_COLORS[index]}
                    strokeDasharray={`${dash} ${ROUND - dash}`}
                    strokeDashoffset={ROUND - totalOf(points.slice(0, index)) * perUnit}
                  />
                )
              );
            })}
          </G>
        </Svg>
      </View>
      <View style={chartStyles.twoColumns}>
        {points.map(({ label, value }, index) => (
          <View key={index} style={styles.entry}>
            <View style={[styles.dot, { backgroundColor: DONUT_COLORS[index] }]} />
            <View style={styles.texts}>
              <AppText style={chartStyles.label}>{label}</AppText>
              <AppText style={chartStyles.value}>{format(value)}</AppText>
            </View>
          </View>
        ))}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  ring: { alignItems: 'center' },
  entry: { width: '48%', flexDirection: 'row', gap: 8, paddingVertical: 5 },
  dot: { width: 8, height: 8, marginTop: 4, borderRadius: 4 },
  texts: { flex: 1, gap: 2 },
});
