/*
 * Shows one proposed change from proposal to outcome. changeOutcome compares the record with the
 * change id, and its answer picks the layout: apply and keep pills while pending, a settled label
 * afterwards, or a pointer to another change when merged. Both pills act on the server through
 * useCardAction, and the card moves on when a new record comes in as a prop.
 */
import { useState, type ReactNode } from 'react';
import { View } from 'react-native';
import type { Assignment } from '@/api/agent/assignment';
import { useT } from '@/i18n/translate';
import { changeOutcome, mergedHome } from '../../labels/changeOutcome';
import { isSharedAssignment } from '../../labels/sharing';
import { assignmentStyles as shared } from '../assignmentStyles';
import { AssignmentChange } from '../change/AssignmentChange';
import { settledView, type ChangeView } from '../change/changeView';
import { SharedChangeNote } from './cardNotes';
import { CardPill } from './CardPill';
import { useCardAction } from './useCardAction';

/**
 * Covers the outcomes that end in a plain label. Pending and merged are drawn by their own
 * branches and have no entry, so a new outcome needs either a text here or a branch.
 */
const SETTLED = {
  applied: 'agent.asgApplied',
  kept: 'agent.asgKept',
  replaced: 'agent.asgReplaced',
} as const;

type MergedProps = {
  assignment: Assignment;
  currentDialogId: string | null;
  onShowChange?: (changeId: string, dialogId: string) => void;
};

type Props = MergedProps & { orgId: string; changeId: string; openPill: ReactNode };

/** The body of a card that proposes a change, or says what became of it. */
export function ChangeBody({ orgId, changeId, openPill, ...props }: Props) {
  const t = useT();
  const { assignment } = props;
  const { busy, act } = useCardAction(orgId, assignment.id);
  const result = changeOutcome(assignment, changeId);
  // Null as soon as the change is no longer pending, which is what stops the remembered pair below
  // from being overwritten.
  const change = result.outcome === 'pending' ? assignment.pending_change : null;
  // The log may not list an applied change; the card then keeps showing what it proposed.
  const [remembered, setRemembered] = useState<ChangeView | null>(null);
  // Setting state while rendering makes React render again at once, and comparing the record by
  // identity ends that after one extra pass. A newer record that is still pending replaces the
  // pair. Once the change settles, the pair keeps the last record from before it, with the old
  // condition to compare against.
  if (change && remembered?.assignment !== assignment) setRemembered({ assignment, change });

  // This return has to stay below the hooks, because the outcome can turn to merged between two
  // renders and React needs the same hooks in each.
  if (result.outcome === 'merged') return <MergedChange {...props} />;
  // While pending, the comparison uses the live record; later settledView builds it from the
  // outcome, with the remembered pair at hand. It may come out empty, and then just the label is
  // drawn.
  const view = change ? { assignment, change } : settledView(assignment, result, remembered);
  const isShared = isSharedAssignment(assignment);
  return (
    <>
      {view && <AssignmentChange {...view} />}
      {change && isShared && <SharedChangeNote assignment={assignment} />}
      {result.outcome === 'pending' ? (
        <View style={shared.pills}>
          <CardPill
            testID="assignment-apply"
            kind="primary"
            label={t(isShared ? 'agent.sharedApplyAll' : 'agent.asgApply')}
            busy={busy}
            haptic={false}
            onPress={() => act('applyChange')}
          />
          <CardPill
            testID="assignment-keep"
            label={t('agent.asgKeep')}
            disabled={busy}
            onPress={() => act('discardChange')}
          />
        </View>
      ) : (
        <View style={shared.pills}>
          <CardPill
            kind={result.outcome === 'applied' ? 'done' : 'muted'}
            label={t(SETTLED[result.outcome])}
          />
          {openPill}
        </View>
      )}
    </>
  );
}

/**
 * Says where a merged change went. The button needs both a target from mergedHome and a handler
 * from the parent; if either is absent, the label stands alone.
 */
function MergedChange({ assignment, currentDialogId, onShowChange }: MergedProps) {
  const t = useT();
  const { text, action, target } = mergedHome(assignment, currentDialogId);
  return (
    <View style={shared.pills}>
      <CardPill testID="assignment-merged" kind="muted" label={t(text)} />
      {target && onShowChange && (
        <CardPill
          testID="assignment-merged-show"
          label={t(action)}
          onPress={() => onShowChange(target.changeId, target.dialogId)}
        />
      )}
    </View>
  );
}
