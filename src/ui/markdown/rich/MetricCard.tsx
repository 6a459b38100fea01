/*
 * Draws parsed metric lines one below the other, each either a row of figures or a plain text. One
 * row among them is enough to put the card, its padding and its dividers around all the lines. A
 * row sets its label on the left and the sparkline, value and change on the right, with the note
 * underneath. Value and change pass through `tidyFigure` and then `marked`, which colours the
 * marks still in the parsed text when a highlight is given.
 */
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { colors } from '../../tokens/colors';
import { fonts } from '../../tokens/fonts';
import { PassageText } from '../PassageText';
import { tidyFigure } from '../reading/figures';
import type { MetricLine, MetricRow } from '../reading/metrics';
import { plainLine, tabular, TONE_COLOR } from './blockLook';
import { marked, type HighlightColor } from './markedText';
import { Sparkline } from './Sparkline';
import { longestWordWidth } from './wordWidth';

type Props = { lines: MetricLine[]; highlight?: HighlightColor; style: ViewStyle };

/** The figures of an answer, one a line; lines without a figure alone need no card around them. */
export function MetricCard({ lines, highlight, style }: Props) {
  const isCard = lines.some((line) => 'row' in line);
  // Without a card these styles are `false`, which React Native ignores, so plain lines get no
  // padding or divider.
  return (
    <View style={[isCard && look.card, style]}>
      {lines.map((line, index) => (
        <View key={index} style={isCard && [look.cell, index > 0 && look.nextCell]}>
          {'row' in line ? (
            <Metric row={line.row} highlight={highlight} />
          ) : (
            <PassageText style={plainLine}>{marked(line.text, highlight)}</PassageText>
          )}
        </View>
      ))}
    </View>
  );
}

/**
 * The label's basis is nine points for each letter of its longest word: "Средний чек" has seven,
 * so 63. When that and the figures no longer fit side by side, the figures wrap. `marked` gets the
 * text's own colour, since the highlight is derived from it.
 */
function Metric({ row, highlight }: { row: MetricRow; highlight?: HighlightColor }) {
  const toneColor = TONE_COLOR[row.tone];
  return (
    <>
      <View style={look.line}>
        <PassageText style={[look.label, { flexBasis: longestWordWidth(row.label) }]}>
          {marked(row.label, highlight, colors.textSecondary)}
        </PassageText>
        <View style={look.figures}>
          {row.series && <Sparkline points={row.series} />}
          <PassageText style={look.value}>{marked(tidyFigure(row.value), highlight)}</PassageText>
          {row.change && (
            <PassageText style={[look.change, { color: toneColor }]}>
              {marked(tidyFigure(row.change), highlight, toneColor)}
            </PassageText>
          )}
        </View>
      </View>
      {row.note && (
        <PassageText style={look.note}>
          {marked(row.note, highlight, colors.textTertiary)}
        </PassageText>
      )}
    </>
  );
}

/**
 * The change takes at least 52 points and is right-aligned, so in rows that have one the values
 * line up as long as the changes fit in that width.
 */
const look = StyleSheet.create({
  card: { borderWidth: 1, borderColor: colors.line, borderRadius: 18, paddingHorizontal: 14 },
  cell: { paddingVertical: 10 },
  nextCell: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: colors.line },
  // The figures wrap below the label when it gets too narrow.
  line: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: 10,
    rowGap: 2,
  },
  label: {
    flexGrow: 1,
    flexShrink: 1,
    minWidth: 0,
    fontFamily: fonts.body,
    fontSize: 14.5,
    lineHeight: 19,
    color: colors.textSecondary,
  },
  figures: {
    flexDirection: 'row',
    // A long figure takes a line of its own rather than breaking beside its trend.
    flexWrap: 'wrap',
    justifyContent: 'flex-end',
    flexShrink: 1,
    alignItems: 'center',
    columnGap: 10,
    maxWidth: '100%',
    marginLeft: 'auto',
  },
  value: {
    ...tabular,
    flexShrink: 1,
    minWidth: 0,
    fontFamily: fonts.bodySemi,
    fontSize: 17,
    lineHeight: 22,
    color: colors.text,
    textAlign: 'right',
  },
  change: {
    ...tabular,
    flexShrink: 1,
    minWidth: 52,
    fontFamily: fonts.bodySemi,
    fontSize: 14,
    lineHeight: 18,
    textAlign: 'right',
  },
  note: {
    marginTop: 2,
    fontFamily: fonts.body,
    fontSize: 13,
    lineHeight: 17,
    color: colors.textTertiary,
  },
});
