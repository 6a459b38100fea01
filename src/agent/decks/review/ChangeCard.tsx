/*
 * Shows what became of the change that holds a review's edits. `changeOutcome` names its state,
 * and the heading, the summary points and the buttons all follow from that. A pending change can
 * be applied or discarded here, a merged one offers a way to the change it went into, and a
 * settled one only says how it ended. The assignment comes from `useCardAssignment`, and without
 * it the card draws nothing.
 */
import { StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { useLocalized } from '@/i18n/useLocalized';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { disc, radii } from '@/ui/tokens/shape';
import { CardPill } from '../../assignment/cards/CardPill';
import { useCardAction } from '../../assignment/cards/useCardAction';
import { useCardAssignment } from '../../assignment/cards/useCardAssignment';
import { AssignmentAvatar } from '../../kit/AssignmentAvatar';
import { changeOutcome, mergedHome } from '../../labels/changeOutcome';
import { summaryPoints } from '../../labels/summaryPoints';

/**
 * Leaves out `pending` and `merged`, for which `heading` has texts of its own. An added outcome
 * needs an entry here or a branch there.
 */
const SETTLED_TITLES = {
  applied: 'agent.reviewApplied',
  kept: 'agent.reviewKept',
  replaced: 'agent.asgReplaced',
} as const;

type Props = {
  orgId: string;
  assignmentId: string;
  changeId: string;
  /**
   * The edits of this review alone; the change may hold more.
   */
  edits: number;
  dialogId: string | null;
  onShowChange: (changeId: string, dialogId: string) => void;
};

/** The change to an assignment in which a review's edits are collected. */
export function ChangeCard({
  orgId,
  assignmentId,
  changeId,
  edits,
  dialogId,
  onShowChange,
}: Props) {
  const t = useT();
  const homeOf = useLocalized(mergedHome);
  const { assignment } = useCardAssignment(orgId, assignmentId, changeId);
  const { busy, act } = useCardAction(orgId, assignmentId);
  // Must stay below the hooks, since React needs the same hooks to run on each render, with or
  // without an assignment.
  if (!assignment) return null;

  const { outcome, logged, merged } = changeOutcome(assignment, changeId);
  // Set only while this change is the pending one, so the two buttons and the wider count
  // disappear once it is settled.
  const pending = outcome === 'pending' ? assignment.pending_change : null;
  const { text: mergedText, action, target } = homeOf(assignment, dialogId);
  // The larger count wins. With 2 edits here and 5 in the change, n is 5 and the heading uses the
  // wording for all edits. If the change gives no number, n stays 2 with the usual wording.
  const n = Math.max(edits, typeof pending?.edits === 'number' ? pending.edits : 0);
  const summary = merged ? null : (pending ?? logged)?.summary;

  // Returns a title and perhaps a subtitle. The second entry is missing for a merged change and
  // false for one kept or replaced, and the card draws no caption for either.
  function heading() {
    if (outcome === 'merged') return [t(mergedText)];
    if (outcome !== 'pending')
      return [t(SETTLED_TITLES[outcome]), outcome === 'applied' && t('agent.reviewAppliedSub')];
    return [
      t('agent.reviewChangeTitle', { title: assignment?.title ?? '' }),
      t(n > edits ? 'agent.reviewChangeSubAll' : 'agent.reviewChangeSub', { n }),
    ];
  }
  const [title, subtitle] = heading();

  // `busy` covers both actions: while one runs, the first button shows it and the second is
  // disabled, so applying and discarding can't be started together from this card. The button of a
  // merged change also needs a `target`, and is left out without one.
  return (
    <View style={styles.card}>
      <View style={styles.row}>
        <AssignmentAvatar assignment={assignment} size={36} plain />
        <View style={styles.grows}>
          <AppText style={styles.title}>{title}</AppText>
          {subtitle ? <AppText variant="caption">{subtitle}</AppText> : null}
        </View>
      </View>
      {summaryPoints(summary).map((point, index) => (
        <View key={index} style={styles.point}>
          <View style={styles.dot} />
          <AppText style={[styles.grows, styles.text]}>{point}</AppText>
        </View>
      ))}
      {outcome === 'merged' && target && (
        <View style={styles.row}>
          <CardPill
            label={t(action)}
            onPress={() => onShowChange(target.changeId, target.dialogId)}
          />
        </View>
      )}
      {pending && (
        <View style={[styles.row, styles.wraps]}>
          <CardPill
            kind="primary"
            label={t('agent.asgApply')}
            busy={busy}
            haptic={false}
            onPress={() => act('applyChange')}
          />
          <CardPill
            label={t('agent.asgKeep')}
            disabled={busy}
            haptic={false}
            onPress={() => act('discardChange')}
          />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    gap: 10,
    padding: 12,
    borderRadius: radii.control,
    borderWidth: 1,
    borderColor: colors.line,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  wraps: { flexWrap: 'wrap' },
  grows: { flex: 1 },
  title: { fontFamily: fonts.bodySemi },
  point: { flexDirection: 'row', gap: 8 },
  dot: { ...disc(5), marginTop: 8, backgroundColor: colors.textTertiary },
  text: { fontSize: 14, lineHeight: 20 },
});
