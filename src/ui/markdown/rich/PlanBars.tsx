/*
 * Draws goals as a label, the fact against the plan, and a bar for the percentage. Rows arrive
 * with their marks removed and the percentage worked out by the plan reader; lines that aren't
 * rows still hold their marks, which are stripped here. The gap between lines is set only if at
 * least one is a row.
 */
import { StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { useT } from '@/i18n/translate';
import { colors } from '../../tokens/colors';
import { fonts } from '../../tokens/fonts';
import { PassageText } from '../PassageText';
import { tidyFigure } from '../reading/figures';
import { stripMarks } from '../reading/marks';
import { planWithoutSharedUnit, type PlanLine, type PlanRow } from '../reading/plan';
import { plainLine, tabular } from './blockLook';
import { longestWordWidth } from './wordWidth';

type Props = { lines: PlanLine[]; style: ViewStyle };

/** Goals and how far they are reached. */
export function PlanBars({ lines, style }: Props) {
  const hasRows = lines.some((line) => 'row' in line);
  return (
    <View style={[hasRows && look.rows, style]}>
      {lines.map((line, index) =>
        'row' in line ? (
          <Goal key={index} row={line.row} />
        ) : (
          <PassageText key={index} style={plainLine}>
            {stripMarks(line.text)}
          </PassageText>
        ),
      )}
    </View>
  );
}

function Goal({ row }: { row: PlanRow }) {
  const t = useT();
  const plan = tidyFigure(planWithoutSharedUnit(row.fact, row.plan));
  // Only `plan` is filled in, so `{fact}` must survive in the translated phrase as the place to
  // split. That lets each language order the two figures its own way while the fact gets its
  // heavier font. Without the placeholder, `after` is undefined and the fact follows the whole
  // phrase.
  const [before, after] = t('chat.mdPlanOf', { plan }).split('{fact}');
  return (
    <View>
      <View style={look.head}>
        <PassageText style={[look.label, { flexBasis: longestWordWidth(row.label) }]}>
          {row.label}
        </PassageText>
        <PassageText style={look.figures}>
          {before}
          <Text style={look.fact}>{tidyFigure(row.fact)}</Text>
          {after}
          {row.percentText && ` · ${row.percentText}`}
        </PassageText>
      </View>
      {row.percent !== null && <Bar percent={row.percent} />}
    </View>
  );
}

function Bar({ percent }: { percent: number }) {
  // The bar stops at its track while the text keeps the real figure: 130 gives a full bar beside
  // "130%", and a negative percentage an empty one.
  const width = Math.min(100, Math.max(0, percent));
  const backgroundColor = percent >= 100 ? colors.ok : colors.brand;
  return (
    <View style={look.track}>
      <View style={[look.fill, { width: `${width}%`, backgroundColor }]} />
    </View>
  );
}

const goalText = {
  flexShrink: 1,
  minWidth: 0,
  fontFamily: fonts.body,
  fontSize: 14.5,
  lineHeight: 19,
  color: colors.text,
} as const;

const look = StyleSheet.create({
  rows: { gap: 12 },
  // The figures wrap below the label when it gets too narrow.
  head: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 10 },
  label: { ...goalText, flexGrow: 1 },
  figures: { ...goalText, ...tabular, marginLeft: 'auto', textAlign: 'right' },
  fact: { fontFamily: fonts.bodySemi },
  track: {
    height: 8,
    marginTop: 6,
    borderRadius: 4,
    backgroundColor: colors.bg,
    overflow: 'hidden',
  },
  fill: { height: 8, borderRadius: 4 },
});
