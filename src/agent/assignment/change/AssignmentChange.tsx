/*
 * Lets the user review a change by its summary or by comparing the old and new condition.
 * conditionDiff sorts the comparison into a mode, and the mode decides which segments the switch
 * offers and how Condition draws the text. Changed fields sit above the condition, and the
 * backtest difference stays below whichever segment is open.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { useLocalized } from '@/i18n/useLocalized';
import { Segmented } from '@/ui/controls/Segmented';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { backtestDeltaText } from '../../labels/backtest';
import { summaryPoints } from '../../labels/summaryPoints';
import { assignmentStyles as shared } from '../assignmentStyles';
import { changedFields, type ChangeView } from './changeView';
import { conditionDiff, type ConditionDiff } from './conditionDiff';
import { DiffText } from './DiffText';
import { FieldRow } from './FieldRow';

/**
 * The keys serve as the segment values, so adding a segment means a label here and a place in
 * SEGMENTS.
 */
const LABELS = {
  summary: 'agent.asgSegSummary',
  change: 'agent.asgSegChange',
  all: 'agent.asgSegAll',
  new: 'agent.asgWillBe',
  old: 'agent.asgWas',
} as const;

type Segment = keyof typeof LABELS;

/**
 * Order matters, because the first segment is open by default when there is no summary. Modes with
 * a single segment show no switch unless a summary adds a second one.
 */
const SEGMENTS: Record<ConditionDiff['mode'], Segment[]> = {
  same: ['change'],
  whole: ['change'],
  paragraphs: ['change', 'all'],
  rewrite: ['new', 'old'],
};

/** The review of a change: its summary, or the old condition against the new one. */
export function AssignmentChange({ assignment, change }: ChangeView) {
  const t = useT();
  const backtest = useLocalized(backtestDeltaText)(assignment.backtest, change.backtest);
  // Holds what the user picked, not what is shown; null means no choice yet, so the default can
  // still follow the data.
  const [chosen, setChosen] = useState<Segment | null>(null);
  // A change that leaves the condition alone has none of its own, and the old text is then
  // compared with itself.
  const diff = conditionDiff(assignment.condition, change.condition ?? assignment.condition);
  const points = summaryPoints(change.summary);
  // With summary points and a paragraph diff the list is summary, change, all, and three entries
  // switch the control to its compact form. Without points it is change, all. The spread builds a
  // new array, so the shared SEGMENTS lists stay as they are.
  const segments: Segment[] =
    points.length > 0 ? ['summary', ...SEGMENTS[diff.mode]] : SEGMENTS[diff.mode];
  // A choice that the current mode doesn't offer falls back to the first segment: with 'all'
  // chosen and a diff that turns into a rewrite without a summary, 'new' opens. Every mode has at
  // least one segment, so the final 'change' mainly satisfies the type.
  const segment = segments.find((one) => one === chosen) ?? segments[0] ?? 'change';
  // The new values may be undefined, since a change carries just the parts it touches. If no field
  // is left and the condition is the same, the card says so instead of staying blank.
  const fields = changedFields([
    { label: 'agent.asgWhen', old: assignment.wake.text, value: change.wake?.text },
    { label: 'agent.asgPoints', old: assignment.card?.points, value: change.card?.points },
  ]);

  return (
    <View testID={`assignment-change-${diff.mode}`} style={styles.column}>
      {segments.length > 1 && (
        <Segmented
          options={segments.map((value) => ({ value, label: t(LABELS[value]) }))}
          value={segment}
          onChange={setChosen}
          compact={segments.length > 2}
        />
      )}
      {segment === 'summary' ? (
        <>
          {diff.mode === 'rewrite' && (
            <AppText style={shared.muted}>{t('agent.asgRewritten')}</AppText>
          )}
          {points.map((point, index) => (
            <View key={index} testID="assignment-change-point" style={styles.point}>
              <AppText style={shared.body}>•</AppText>
              <AppText style={[shared.body, shared.grow]}>{point}</AppText>
            </View>
          ))}
        </>
      ) : (
        <>
          {fields.map(({ label, old, value }) => (
            <FieldRow key={label} label={t(label)} old={old}>
              {value}
            </FieldRow>
          ))}
          <Condition diff={diff} segment={segment} />
          {diff.mode === 'same' && fields.length === 0 && (
            <AppText style={shared.muted}>{t('agent.asgSameText')}</AppText>
          )}
        </>
      )}
      {backtest && <AppText style={shared.muted}>{backtest}</AppText>}
    </View>
  );
}

/**
 * Draws the condition for the segments other than the summary. Two modes look at the segment: a
 * rewrite picks the old or new text by it, and a paragraph diff picks how much to show.
 */
function Condition({ diff, segment }: { diff: ConditionDiff; segment: Segment }) {
  const t = useT();
  if (diff.mode === 'same') return null;
  // Here before and after are single texts, shown one under the other, so no switch between them
  // is needed.
  if (diff.mode === 'whole') {
    return (
      <>
        <FieldRow label={t('agent.asgWas')} old={diff.before} />
        <FieldRow label={t('agent.asgWillBe')}>{diff.after}</FieldRow>
      </>
    );
  }
  // In this mode both sides are lists of paragraphs. Anything but 'old' shows the new text, and
  // the old one is set in a paler colour so the two aren't mixed up.
  if (diff.mode === 'rewrite') {
    return (segment === 'old' ? diff.before : diff.after).map((text, index) => (
      <AppText key={index} style={[shared.body, segment === 'old' && styles.old]}>
        {text}
      </AppText>
    ));
  }
  // With five paragraphs of which two changed, the change segment shows those two under a caption
  // with 2 and 5, while the full view shows all five without a caption. Keys come from the
  // position in the full list, so a paragraph keeps its key when the segment switches.
  const showsAll = segment === 'all';
  return (
    <>
      {!showsAll && (
        <AppText style={shared.caption}>
          {t('agent.asgChangedParas', { n: diff.changed, total: diff.paragraphs.length })}
        </AppText>
      )}
      {diff.paragraphs.map(
        ({ pieces, changed }, index) =>
          (showsAll || changed) && <DiffText key={index} pieces={pieces} />,
      )}
    </>
  );
}

const styles = StyleSheet.create({
  column: { gap: 10 },
  point: { flexDirection: 'row', gap: 8 },
  old: { color: colors.textTertiary },
});
