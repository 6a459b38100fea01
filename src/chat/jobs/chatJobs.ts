/*
 * Fits chat jobs to the shared helpers for polling and cancelling, supplying the calls, statuses
 * and error codes that belong to chat.
 */
import { chat, type ChatJob } from '@/api/assistant/chat';
import { CHAT_TIMEOUT_CODE } from '@/api/errors';
import { cancelJob, type StopOutcome } from '@/api/jobs/cancelJob';
import { pollJob, type PollJobOptions } from '@/api/jobs/pollJob';
import { pollUntilDone } from '@/api/jobs/pollUntilDone';

export function pollChatJob(
  fetchJob: () => Promise<ChatJob>,
  options: Omit<PollJobOptions<ChatJob>, 'expire'>,
): Promise<ChatJob | null> {
  return pollJob(fetchJob, {
    ...options,
    // Comes after the spread, so it wins. A job that runs out of time becomes a failed one with a
    // code, and callers handle it like other failures.
    expire: (job) => ({
      ...job,
      status: 'failed',
      error: { code: CHAT_TIMEOUT_CODE, message: '' },
    }),
  });
}

export function stopChatJob(orgId: string, jobId: string): Promise<StopOutcome> {
  return cancelJob({
    cancel: () => chat.cancelJob(orgId, jobId),
    // `isDone` accepts whatever status arrives, so this reads the job's present state without
    // waiting for its end.
    fetchJob: () => pollUntilDone(() => chat.job(orgId, jobId), { isDone: () => true }),
    isAnswered: ({ status }) => status === 'succeeded' || status === 'failed',
    refusals: { notFound: 'CHAT_JOB_NOT_FOUND', ended: 'CHAT_JOB_NOT_CANCELLABLE' },
  });
}
