/*
 * Changes the state of an assignment, each time through runAssignmentAction, which sends the
 * request, stores the result and shows the toast. Each action also supplies an isDone test, so
 * that a lost reply or a refusal for a stale copy can be settled by reloading the assignment.
 * Deletion is a status like the others.
 */
import { agent } from '@/api/agent/agent';
import type { Assignment } from '@/api/agent/assignment';
import { t } from '@/i18n/translate';
import { confirmSheet } from '@/ui/feedback/confirmSheet';
import { assignmentShortTitle } from '../labels/assignmentLabels';
import { pausedToast, pauseUntil, type PauseChoice } from '../labels/pause';
import { getAssignment } from '../stores/assignments';
import { runAssignmentAction } from './runAssignmentAction';

function setStatus(
  orgId: string,
  id: string,
  status: 'active' | 'paused' | 'deleted',
  toast: string,
  pausedUntil?: string,
) {
  const send = () => agent.assignments.setStatus(orgId, id, status, pausedUntil);
  // If the assignment was already paused elsewhere, the request may be refused, but the reload
  // shows 'paused' and the action counts as a success.
  return runAssignmentAction(orgId, id, send, { toast, isDone: (now) => now.status === status });
}

export function pauseAssignment(orgId: string, id: string, choice: PauseChoice) {
  // A choice without an end leaves this undefined, so no end is sent, and the toast is given null.
  const end = pauseUntil(choice)?.toISOString();
  return setStatus(orgId, id, 'paused', pausedToast(end ?? null), end);
}

export function resumeAssignment(orgId: string, id: string) {
  return setStatus(orgId, id, 'active', t('agent.asgResumedToast'));
}

export function deleteAssignment(orgId: string, id: string) {
  return setStatus(orgId, id, 'deleted', t('agent.asgDeleted'));
}

export function runAssignmentNow(orgId: string, id: string, toast = t('agent.asgRunStarted')) {
  // Read before sending, because the reply or a reload replaces the stored assignment.
  const lastRunAt = getAssignment(id)?.last_run_at;
  return runAssignmentAction(orgId, id, () => agent.assignments.runNow(orgId, id), {
    toast,
    // A short run may be over before the reload: `running` is false again, but last_run_at has
    // moved, say from 09:00 to 10:05.
    isDone: (now) => now.running || now.last_run_at !== lastRunAt,
  });
}

/** Only asks; `onPress` does the deleting. */
export function confirmDeleteAssignment(assignment: Assignment, onPress: () => void) {
  confirmSheet({
    title: t('agent.asgDeleteConfirm', { title: assignmentShortTitle(assignment) }),
    message: t('agent.asgDeleteHint'),
    actions: [{ label: t('agent.deleteDialog'), destructive: true, onPress }],
  });
}

/** False after a failure. */
export async function saveShortTitle(orgId: string, id: string, short_title: string) {
  const send = () => agent.assignments.update(orgId, id, { short_title });
  const stored = await runAssignmentAction(orgId, id, send, {
    toast: t('agent.shortTitleSaved'),
    isDone: (now) => now.short_title === short_title,
  });
  // A null result covers a sign-out during the request as well.
  return stored !== null;
}
