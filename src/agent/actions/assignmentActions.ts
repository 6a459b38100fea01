import { agent } from '../../api/agent/agent';
import type { Assignment } from '../../api/agent/assignment';
import { t } from '../../i18n/translate';
import { confirmSheet } from '../../ui/feedback/confirmSheet';
import { assignmentShortTitle } from '../labels/assignmentLabels';
import { pausedToast, pauseUntil, type PauseChoice } from '../labels/pause';
import { runAssignmentAction } from './runAssignmentAction';

/** The end of the pause is fixed now, so that the request and its toast name the same time. */
export function pauseRequest(orgId: string, id: string, choice: PauseChoice) {
  const end = pauseUntil(choice)?.toISOString() ?? null;
  return {
    send: () => agent.assignments.setStatus(orgId, id, 'paused', end),
    toast: pausedToast(end),
  };
}

export function pauseAssignment(orgId: string, id: string, choice: PauseChoice) {
  const { send, toast } = pauseRequest(orgId, id, choice);
  return runAssignmentAction(orgId, id, send, toast);
}

export function resumeAssignment(orgId: string, id: string) {
  const send = () => agent.assignments.setStatus(orgId, id, 'active');
  return runAssignmentAction(orgId, id, send, t('agent.asgResumedToast'));
}

export function deleteAssignment(orgId: string, id: string) {
  const send = () => agent.assignments.setStatus(orgId, id, 'deleted');
  return runAssignmentAction(orgId, id, send, t('agent.asgDeleted'));
}

export function runAssignmentNow(orgId: string, id: string, toast = t('agent.asgRunStarted')) {
  return runAssignmentAction(orgId, id, () => agent.assignments.runNow(orgId, id), toast);
}

/** Only asks; `onPress` does the deleting. */
export function confirmDeleteAssignment(assignment: Assignment, onPress: () => void) {
  confirmSheet({
    title: t('agent.asgDeleteConfirm', { title: assignmentShortTitle(assignment) }),
    message: t('agent.asgDeleteHint'),
    actions: [{ label: t('agent.deleteDialog'), destructive: true, onPress }],
  });
}

/** One line with single spaces. */
export function cleanName(typed: string): string {
  return typed.replace(/\s+/g, ' ').trim();
}

/** False after a failure; true also when there was nothing to save. */
export async function saveShortTitle(orgId: string, assignment: Assignment, typed: string) {
  const short_title = cleanName(typed);
  if (!short_title || short_title === assignmentShortTitle(assignment)) return true;
  const send = () => agent.assignments.update(orgId, assignment.id, { short_title });
  return (
    (await runAssignmentAction(orgId, assignment.id, send, t('agent.shortTitleSaved'))) !== null
  );
}
