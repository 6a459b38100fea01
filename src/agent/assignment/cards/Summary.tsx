/*
 * Describes an assignment by its fields, its warnings and a backtest of how often it would have
 * fired. Blank fields and warnings are filtered out first, so no empty row or heading appears. The
 * backtest has two layouts: bars per day with the rate when daily counts exist, otherwise the
 * total with a few examples.
 */
import { StyleSheet, View } from 'react-native';
import type { Assignment, AssignmentBacktest } from '@/api/agent/assignment';
import { useT } from '@/i18n/translate';
import { useLocalized } from '@/i18n/useLocalized';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { backtestRate, backtestText, exampleText } from '../../labels/backtest';
import { assignmentStyles as shared } from '../assignmentStyles';
import { FieldRow } from '../change/FieldRow';

/**
 * Limits the list in the layout without bars; the layout with bars uses the first example alone.
 */
const MAX_EXAMPLES = 3;

/** What a proposed assignment will do, and how often it would have fired. */
export function Summary({ assignment }: { assignment: Assignment }) {
  const t = useT();
  const { card, wake, backtest } = assignment;
  // Trimming comes before the filter so that a warning made of spaces counts as empty: [' ', 'a ']
  // becomes ['a'].
  const warnings = assignment.warnings.map((warning) => warning.trim()).filter(Boolean);
  // An empty card.when falls back to the wake text. The labels double as React keys further down,
  // so no two rows may share one.
  const rows = [
    [t('agent.asgWhen'), card.when || wake.text],
    [t('agent.asgPoints'), card.points],
    [t('agent.asgWhat'), card.what],
  ] as const;

  return (
    <>
      <View style={styles.lines}>
        {rows
          .filter(([, value]) => value.trim())
          .map(([label, value]) => (
            <FieldRow key={label} label={label}>
              {value}
            </FieldRow>
          ))}
      </View>
      {warnings.length > 0 && (
        <View testID="assignment-notes" style={styles.section}>
          <AppText style={shared.strong}>{t('agent.asgHeadsUp')}</AppText>
          <MutedLines lines={warnings} />
        </View>
      )}
      {backtest && <Backtest backtest={backtest} />}
    </>
  );
}

function Backtest({ backtest }: { backtest: AssignmentBacktest }) {
  const t = useT();
  const rate = useLocalized(backtestRate)(backtest);
  const total = useLocalized(backtestText)(backtest);
  const describe = useLocalized(exampleText);
  // Empty descriptions are dropped before the cut, so they don't use up places: of five examples
  // with two empty ones, the other three are all shown.
  const examples = backtest.examples
    .map((example) => describe(example))
    .filter(Boolean)
    .slice(0, MAX_EXAMPLES);
  // A backtest without daily counts becomes an empty list, which selects the layout with the
  // total.
  const byDay = backtest.by_day ?? [];

  return (
    <View testID="assignment-backtest" style={styles.section}>
      {byDay.length > 0 ? (
        <>
          <DayTicks counts={byDay} />
          <AppText style={shared.strong}>{rate}</AppText>
          <MutedLines lines={[examples[0] ? t('agent.btLast', { text: examples[0] }) : total]} />
        </>
      ) : (
        <>
          <AppText style={shared.strong}>{total}</AppText>
          <MutedLines lines={examples} />
        </>
      )}
    </View>
  );
}

function MutedLines({ lines }: { lines: string[] }) {
  return lines.map((line, index) => (
    <AppText key={index} style={shared.muted}>
      {line}
    </AppText>
  ));
}

/**
 * Bars scale to the busiest day, up to 30 points. For counts 0, 1 and 20 the top is 20: the first
 * day gets the flat grey mark, the second would be 1.5 high and is raised to 3, and the third gets
 * 30. The row is hidden from screen readers, which have the rate in the text below.
 */
function DayTicks({ counts }: { counts: number[] }) {
  // The 1 keeps the top at a usable scale when no day has a hit, or when the list is empty.
  const top = Math.max(1, ...counts);
  return (
    <View aria-hidden testID="assignment-backtest-days" style={styles.days}>
      {counts.map((count, day) => (
        <View
          key={day}
          style={
            count > 0 ? [styles.bar, { height: Math.max(3, (count / top) * 30) }] : styles.quiet
          }
        />
      ))}
    </View>
  );
}

/**
 * The days row is 32 high to hold the tallest bar of 30, and flex-end lines up bars and quiet
 * marks along the bottom.
 */
const styles = StyleSheet.create({
  lines: { gap: 8 },
  section: {
    gap: 4,
    paddingTop: 12,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.line,
  },
  days: { flexDirection: 'row', alignItems: 'flex-end', gap: 3, height: 32, marginBottom: 6 },
  bar: { flex: 1, borderTopLeftRadius: 2, borderTopRightRadius: 2, backgroundColor: colors.brand },
  quiet: { flex: 1, height: 2, backgroundColor: '#DDE0EB' },
});
