/*
 * Draws an assignment inside an answer and offers the actions that fit its status. The outer
 * component gets the record from useCardAssignment and shows a skeleton, or an error with a retry,
 * until there is one to draw. Body then chooses between a deleted label, a proposed change and the
 * summary with its pills. Actions go through useCardAction, and the card shows their effect when
 * the stored record changes, so it keeps no status of its own.
 */
import { View } from 'react-native';
import type { Assignment } from '@/api/agent/assignment';
import { useT } from '@/i18n/translate';
import { Private } from '@/ui/feedback/Private';
import { SkeletonLines } from '@/ui/placeholders/Skeleton';
import { AppText } from '@/ui/text/AppText';
import { AssignmentAvatar } from '../../kit/AssignmentAvatar';
import { assignmentStyles as shared } from '../assignmentStyles';
import { PersonalNote, PushOffNotice } from './cardNotes';
import { CardPill } from './CardPill';
import { ChangeBody } from './ChangeBody';
import { Summary } from './Summary';
import { useCardAction } from './useCardAction';
import { useCardAssignment } from './useCardAssignment';

type Props = {
  orgId: string;
  assignmentId: string;
  /** Null on a card that proposes an assignment or reports its state. */
  changeId: string | null;
  /**
   * With null here, an assignment that has a thread still gets its open pill, since no thread
   * counts as the current one.
   */
  currentDialogId: string | null;
  onOpenThread: (dialogId: string, assignmentId: string) => void;
  /**
   * Reaches MergedChange by way of ChangeBody; without it a merged change is shown without a
   * button.
   */
  onShowChange?: (changeId: string, dialogId: string) => void;
  /** The user wants to change the draft. */
  onEdit: (assignment: Assignment) => void;
  /**
   * Runs after a launch that returned a stored record, and then only if the card is still mounted.
   */
  onActivated?: (assignment: Assignment) => void;
};

/** An assignment inside an answer. It follows the store, so an action anywhere moves it to its next state. */
export function AssignmentCard(props: Props) {
  const t = useT();
  const { orgId, assignmentId, changeId, currentDialogId } = props;
  const { assignment, load } = useCardAssignment(orgId, assignmentId, changeId);

  // The record is also null when the stored one is outdated for changeId, so a skeleton can appear
  // although the store holds something. The load status goes into the testID, for example
  // assignment-card-loading.
  if (!assignment) {
    return (
      <View testID={`assignment-card-${load.status}`} style={shared.answerCard}>
        {load.status === 'error' ? (
          <>
            <AppText style={shared.muted}>{t('agent.asgLoadError')}</AppText>
            <CardPill label={t('chat.retry')} onPress={load.retry} />
          </>
        ) : (
          <SkeletonLines widths={[58, 92, 74]} />
        )}
      </View>
    );
  }

  // The null check matters: an assignment without a thread, shown where no dialog is open, would
  // otherwise compare null with null and pass for its own thread. The result hides the avatar and
  // title on a change card, where the thread already belongs to that assignment.
  const isInOwnThread = assignment.dialog_id !== null && assignment.dialog_id === currentDialogId;
  return (
    <Private testID={`assignment-card-${assignmentId}`} style={shared.answerCard}>
      {!(changeId && isInOwnThread) && (
        <View style={shared.row}>
          <AssignmentAvatar assignment={assignment} size={40} />
          <AppText numberOfLines={2} style={[shared.title, shared.grow]}>
            {assignment.title}
          </AppText>
        </View>
      )}
      <Body {...props} assignment={assignment} />
    </Private>
  );
}

/**
 * Status is checked from the strongest case down: deleted, then a change, then draft, paused and
 * the rest. A status that matches none of the named ones gets the launched label.
 */
function Body(props: Props & { assignment: Assignment }) {
  const t = useT();
  const { orgId, assignment, changeId, currentDialogId, onOpenThread, onEdit, onActivated } = props;
  const { id, status, dialog_id } = assignment;
  const { busy, act } = useCardAction(orgId, id);
  // Null when the assignment has no thread or the user is already in it. It is built before the
  // branches because both ChangeBody and the summary place it among their pills.
  const openPill =
    dialog_id && dialog_id !== currentDialogId ? (
      <CardPill label={t('agent.asgOpen')} onPress={() => onOpenThread(dialog_id, id)} />
    ) : null;

  // This comes before the change branch, so a card whose assignment was deleted can't offer to
  // apply or keep a change.
  if (status === 'deleted') return <CardPill kind="muted" label={t('agent.asgDeleted')} />;
  // The key remounts ChangeBody for another change, which drops the proposal it remembered for the
  // previous one.
  if (changeId)
    return <ChangeBody key={changeId} {...props} changeId={changeId} openPill={openPill} />;
  return (
    <>
      <Summary assignment={assignment} />
      {status === 'draft' ? (
        <>
          <PersonalNote dialogId={currentDialogId} />
          <View style={shared.pills}>
            <CardPill
              testID="assignment-launch"
              kind="primary"
              label={t('agent.asgLaunch')}
              busy={busy}
              haptic={false}
              onPress={() => act('activate', onActivated)}
            />
            <CardPill
              label={t('agent.asgEdit')}
              disabled={busy}
              onPress={() => onEdit(assignment)}
            />
          </View>
        </>
      ) : (
        <View style={shared.pills}>
          {status === 'paused' ? (
            <CardPill kind="muted" label={t('agent.asgPausedLabel')} />
          ) : (
            <CardPill kind="done" label={t('agent.asgLaunched')} />
          )}
          {openPill}
        </View>
      )}
      {status === 'active' && <PushOffNotice />}
    </>
  );
}
