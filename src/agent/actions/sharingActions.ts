/*
 * Manages who receives an assignment and whether it is muted for the user. Adding, removing and
 * muting go through runAssignmentAction, with an isDone test that reads the change off a reloaded
 * assignment. Leaving asks first and then drops the assignment from the store instead of updating
 * it.
 */
import { agent } from '@/api/agent/agent';
import type { Assignment } from '@/api/agent/assignment';
import { t } from '@/i18n/translate';
import { confirmSheet } from '@/ui/feedback/confirmSheet';
import { saveWithFeedback } from '@/ui/feedback/saveFeedback';
import { assignmentShortTitle } from '../labels/assignmentLabels';
import { forgetAssignment } from '../stores/assignments';
import { runAssignmentAction } from './runAssignmentAction';

type Person = { user_id: string; name: string };

const receives = ({ recipients }: Assignment, userId: string) =>
  recipients.some(({ user_id }) => user_id === userId);

export function addRecipients(orgId: string, assignment: Assignment, people: readonly Person[]) {
  const [first] = people;
  // One person is named in the toast; other numbers give a count, so three people show n = 3.
  const toast =
    first && people.length === 1
      ? t('agent.sharedAdded', { name: first.name, title: assignmentShortTitle(assignment) })
      : t('agent.sharedAddedMany', { n: people.length });
  const userIds = people.map(({ user_id }) => user_id);
  const send = () => agent.assignments.addRecipients(orgId, assignment.id, userIds);
  return runAssignmentAction(orgId, assignment.id, send, {
    toast,
    // Each person asked for must be there, so two out of three is no success. Somebody who was a
    // recipient before counts as added.
    isDone: (now) => userIds.every((id) => receives(now, id)),
  });
}

export function removeRecipient(orgId: string, assignment: Assignment, { user_id, name }: Person) {
  const toast = t('agent.sharedRemoved', { name, title: assignmentShortTitle(assignment) });
  const send = () => agent.assignments.removeRecipient(orgId, assignment.id, user_id);
  return runAssignmentAction(orgId, assignment.id, send, {
    toast,
    // Also true if the person had been removed earlier, which is the wanted state all the same.
    isDone: (now) => !receives(now, user_id),
  });
}

export function muteAssignment(orgId: string, { id }: Assignment, muted: boolean) {
  const toast = t(muted ? 'agent.sharedMutedToast' : 'agent.sharedUnmutedToast');
  return runAssignmentAction(orgId, id, () => agent.assignments.mute(orgId, id, muted), {
    toast,
    isDone: (now) => now.muted === muted,
  });
}

export function confirmLeaveAssignment(orgId: string, assignment: Assignment, onLeft?: () => void) {
  // Worked out before the request, since the toast needs the title after the user has left.
  const title = assignmentShortTitle(assignment);
  async function leave() {
    const { ok } = await saveWithFeedback(() => agent.assignments.leave(orgId, assignment.id), {
      saved: t('agent.sharedLeft', { title }),
    });
    // A failed request keeps the assignment in the store and skips onLeft, so the caller stays
    // where it is.
    if (!ok) return;
    forgetAssignment(orgId, assignment.id);
    onLeft?.();
  }
  confirmSheet({
    title: t('agent.sharedLeaveConfirm', { title }),
    message: t('agent.sharedLeaveHint'),
    actions: [{ label: t('agent.sharedLeaveDo'), destructive: true, onPress: () => void leave() }],
  });
}
