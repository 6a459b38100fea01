/*
 * Lays out an answer's metrics as pressable cells in two columns, or in one when the system font
 * is large. The grid works out row, column and width for each cell, and the cell uses them for its
 * dividing lines and for its delay in the reveal. Pressing a cell passes its metric to `onOpen`.
 */
import { Pressable, StyleSheet, useWindowDimensions } from 'react-native';
import type { AnswerMetric } from '@/api/assistant/answer';
import { useLocale } from '@/i18n/locale';
import { useT } from '@/i18n/translate';
import { FittingText } from '@/platform/display/fittingText';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { cardBase } from '@/ui/tokens/shape';
import { RevealUnit } from '../reveal/wrappers';
import { formatNumber, metricValue } from './metricValue';

type Props = { metrics: AnswerMetric[]; onOpen: (metric: AnswerMetric) => void };

export function MetricGrid({ metrics, onOpen }: Props) {
  // Above a font scale of 1.3 each metric gets a full row.
  const oneColumn = useWindowDimensions().fontScale > 1.3;
  const isOdd = metrics.length % 2 === 1;
  return (
    <RevealUnit style={styles.grid}>
      {metrics.map((metric, index) => {
        // A wide first cell fills two slots.
        const slot = isOdd && index > 0 ? index + 1 : index;
        // With three metrics the first is wide in row 0; indexes 1 and 2 become slots 2 and 3,
        // which are row 1, columns 0 and 1. With four, the slots equal the indexes and fill two
        // rows. These numbers must agree with the wrapping that the cell widths produce, or lines
        // would appear on the wrong edges.
        const [row, column] = oneColumn ? [index, 0] : [Math.floor(slot / 2), slot % 2];
        return (
          <MetricCell
            key={index}
            metric={metric}
            wide={oneColumn || (isOdd && index === 0)}
            row={row}
            column={column}
            onPress={() => onOpen(metric)}
          />
        );
      })}
    </RevealUnit>
  );
}

type CellProps = {
  metric: AnswerMetric;
  wide: boolean;
  row: number;
  column: number;
  onPress: () => void;
};

function MetricCell({ metric, wide, row, column, onPress }: CellProps) {
  const t = useT();
  const locale = useLocale();
  const { label, value, change_percent: change, comparison_label, period } = metric;
  // The loose comparison catches both null and undefined, while a change of 0 is still shown,
  // without a sign. Only a rise needs its plus added.
  const changeText =
    change == null ? null : `${change > 0 ? '+' : ''}${formatNumber(change, locale, 3)}%`;

  // The delays run diagonally: 30 for the first cell, 75 for its neighbour, 100 below it and 145
  // for row 1, column 1. From a million up, in either direction, the visible value passes an extra
  // flag to `metricValue`; the spoken label doesn't. The last line prefers the change over the
  // period, and `filter(Boolean)` drops an absent comparison label together with its separator.
  return (
    <Pressable
      role="button"
      aria-label={`${label}: ${metricValue(metric, locale)}. ${t('chat.metricPassport')}`}
      onPress={onPress}
      style={({ pressed }) => [
        styles.cell,
        wide && styles.wide,
        row > 0 && styles.lineAbove,
        column > 0 && styles.lineBeside,
        pressed && styles.pressed,
      ]}
    >
      <RevealUnit offset={30 + 70 * row + 45 * column} style={styles.content}>
        <AppText variant="caption" numberOfLines={2}>
          {label}
        </AppText>
        <FittingText minimumFontScale={0.8} style={styles.value}>
          {metricValue(metric, locale, Math.abs(value) >= 1_000_000)}
        </FittingText>
        {changeText || period ? (
          <AppText variant="caption" numberOfLines={2} style={changeText !== null && styles.change}>
            {changeText ? [changeText, comparison_label].filter(Boolean).join(' · ') : period}
          </AppText>
        ) : null}
      </RevealUnit>
    </Pressable>
  );
}

/**
 * Two cells of 50% fill a row, and a wide one at 100% pushes the next onto a new row. The lines
 * belong to the lower and the right-hand cell, so no edge is drawn twice.
 */
const styles = StyleSheet.create({
  grid: { ...cardBase, flexDirection: 'row', flexWrap: 'wrap', overflow: 'hidden' },
  cell: { width: '50%', paddingHorizontal: 16, paddingVertical: 14, borderColor: colors.line },
  wide: { width: '100%' },
  lineAbove: { borderTopWidth: StyleSheet.hairlineWidth },
  lineBeside: { borderLeftWidth: StyleSheet.hairlineWidth },
  pressed: { opacity: 0.65 },
  content: { gap: 4 },
  value: {
    fontFamily: fonts.bodySemi,
    fontSize: 23,
    fontVariant: ['tabular-nums'],
    color: colors.text,
  },
  change: { color: colors.brand },
});
