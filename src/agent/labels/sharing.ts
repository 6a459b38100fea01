/*
 * Answers who an assignment is shared with, who owns it and who last changed it. The people
 * helpers go through assignmentPeople, so a null assignment or a missing list acts as nobody.
 */
import type { Assignment, AssignmentRecipient } from '@/api/agent/assignment';
import { t } from '@/i18n/translate';

export function assignmentPeople(assignment: Assignment | null): AssignmentRecipient[] {
  return assignment?.recipients ?? [];
}

export function isSharedAssignment(assignment: Assignment | null): boolean {
  // One recipient alone is not sharing; it takes at least two.
  return assignmentPeople(assignment).length > 1;
}

export function ownsAssignment(assignment: Assignment): boolean {
  return assignment.is_owner;
}

export function assignmentOwnerName(assignment: Assignment | null): string {
  return assignmentPeople(assignment).find(({ is_owner }) => is_owner)?.name ?? '';
}

export function isMyUserId(assignment: Assignment | null, userId: string): boolean {
  return assignmentPeople(assignment).some(({ is_me, user_id }) => is_me && user_id === userId);
}

export function personName({ is_me, name }: AssignmentRecipient): string {
  return is_me ? t('agent.sharedYou') : name;
}

/** The newest applied change that says who made it and when. */
export function lastAuthoredChange({ change_log }: Assignment) {
  // find stops at the first match, so the result is the newest only while change_log runs from
  // newest to oldest.
  return change_log.find(({ outcome, by, at }) => outcome === 'applied' && by && at) ?? null;
}
