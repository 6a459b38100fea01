import type { Assignment } from '@/api/agent/assignment';
import { ApiError, isOutcomeUnknown } from '@/api/errors';
import { t } from '@/i18n/translate';
import { errorCodeOf } from '@/lib/errorCode';
import { sessionGuard } from '@/lib/state/sessionReset';
import { orgGuard } from '@/session/orgGuard';
import { notifyFailed, notifySaved, notifySaveFailed } from '@/ui/feedback/saveFeedback';
import { loadAssignment, invalidateLoad, rememberAssignment } from '../stores/assignments';

const REFUSAL_TEXTS: Partial<Record<string, Parameters<typeof t>[0]>> = {
  AGENT_ASSIGNMENT_NO_CHANGE: 'agent.asgErrNoChange',
  AGENT_ASSIGNMENT_STATUS: 'agent.asgErrStatus',
  AGENT_ASSIGNMENT_NOT_FOUND: 'agent.asgNotFound',
};

/** These mean that our copy of the assignment is out of date. */
const STALE_CODES = [
  'AGENT_ASSIGNMENT_NO_CHANGE',
  'AGENT_ASSIGNMENT_STATUS',
  'AGENT_ASSIGNMENT_BUSY',
];

type Expected = {
  /** Shown on success. */
  toast?: string;
  /** Whether an assignment shows the change. Asked when the reply, or its loss, proves nothing. */
  isDone?: (reloaded: Assignment) => boolean;
};

/** Sends one change and stores its result. Null after a failure, which it has reported, and after a sign-out. */
export async function runAssignmentAction(
  orgId: string,
  assignmentId: string,
  send: () => Promise<Assignment | null>,
  { toast, isDone }: Expected = {},
): Promise<Assignment | null> {
  const isSameSession = sessionGuard();
  const isSameOrg = orgGuard();

  /** The assignment if it shows the change all the same; an earlier, unanswered try may have made it. */
  async function findDone(error: unknown) {
    if (
      !isSameSession() ||
      !isDone ||
      !(isOutcomeUnknown(error) || STALE_CODES.includes(errorCodeOf(error)))
    )
      throw error;
    const stored = await loadAssignment(orgId, assignmentId).catch(() => null);
    if (!stored || !isDone(stored)) throw error;
    return stored;
  }

  async function change() {
    const reply = await send().finally(() => invalidateLoad(orgId, assignmentId));
    if (!isSameSession()) return null;
    if (reply) return rememberAssignment(orgId, reply);
    const stored = await loadAssignment(orgId, assignmentId);
    if (isDone?.(stored) === false) throw new ApiError('BAD_RESPONSE', 'change not made');
    return stored;
  }

  try {
    const stored = await change().catch(findDone);
    if (!stored || !isSameSession()) return null;
    if (toast && isSameOrg()) notifySaved(toast);
    return stored;
  } catch (error) {
    if (!isSameSession()) return null;
    const code = errorCodeOf(error);
    const refusal = REFUSAL_TEXTS[code];
    if (refusal) notifyFailed(t(refusal));
    else notifySaveFailed(error);
    if (STALE_CODES.includes(code)) await loadAssignment(orgId, assignmentId).catch(() => {});
    return null;
  }
}
