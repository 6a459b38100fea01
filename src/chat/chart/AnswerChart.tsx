/*
 * Draws an answer's chart as a titled card. `drawnKind` settles the kind first, because a donut
 * may have to become bars; bars and donuts have their own components, and whatever other kind
 * remains goes to `Plot`.
 */
import { StyleSheet, View } from 'react-native';
import type { AnswerChartData } from '@/api/assistant/answer';
import { useLocale } from '@/i18n/locale';
import { AppText } from '@/ui/text/AppText';
import { fonts } from '@/ui/tokens/fonts';
import { cardBase } from '@/ui/tokens/shape';
import { metricValue } from '../answer/metricValue';
import { Bars } from './Bars';
import { drawnKind } from './chartGeometry';
import { Donut } from './Donut';
import { Plot } from './Plot';

export function AnswerChart({ chart }: { chart: AnswerChartData }) {
  const locale = useLocale();
  const { title, unit, points } = chart;
  const kind = drawnKind(chart);
  // Passed to whichever drawing is chosen, so all write values alike. Precision is a maximum: in
  // English 12.34 gives "12.3" while 12 stays "12".
  const format = (value: number) => metricValue({ value, unit, precision: 1 }, locale);
  return (
    <View testID={`answer-chart-${kind}`} style={styles.card}>
      {title ? <AppText style={styles.title}>{title}</AppText> : null}
      {kind === 'bar' ? (
        <Bars points={points} format={format} />
      ) : kind === 'donut' ? (
        <Donut points={points} format={format} />
      ) : (
        <Plot kind={kind} points={points} format={format} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { ...cardBase, gap: 12, padding: 16 },
  title: { fontFamily: fonts.bodySemi },
});
