import type { ChatJob } from '../../api/assistant/chat';
import { CHAT_TIMEOUT_CODE } from '../../api/errors';
import { cancelJob, type StopOutcome } from '../../api/jobs/cancelJob';
import { pollUntilDone, type PollOptions } from '../../api/jobs/pollUntilDone';

export const CHAT_JOB_MAX_AGE_MS = 50 * 60_000;

type Job = { status: string; created_at?: string | null };

type PollJobOptions<J> = Pick<
  PollOptions<J>,
  'signal' | 'onUpdate' | 'wait' | 'intervalMs' | 'now'
> & { maxAgeMs?: number; expire: (job: J) => J };

export function isTerminalJobStatus(status: string): boolean {
  return status === 'succeeded' || status === 'failed' || status === 'cancelled';
}

/** Polls a chat or agent job until it ends or grows too old; null once aborted. */
export function pollJob<J extends Job>(
  fetchJob: () => Promise<J>,
  { maxAgeMs = CHAT_JOB_MAX_AGE_MS, expire, ...options }: PollJobOptions<J>,
): Promise<J | null> {
  return pollUntilDone(fetchJob, {
    ...options,
    isDone: (job) => isTerminalJobStatus(job.status),
    expiry: { maxAgeMs, expire },
  });
}

export function pollChatJob(
  fetchJob: () => Promise<ChatJob>,
  options: Omit<PollJobOptions<ChatJob>, 'expire'>,
): Promise<ChatJob | null> {
  return pollJob(fetchJob, {
    ...options,
    expire: (job) => ({
      ...job,
      status: 'failed',
      error: { code: CHAT_TIMEOUT_CODE, message: '' },
    }),
  });
}

export function stopChatJob(cancel: () => Promise<ChatJob>): Promise<StopOutcome> {
  return cancelJob(cancel, {
    isAnswered: ({ status }) => status === 'succeeded' || status === 'failed',
    refusals: { CHAT_JOB_NOT_FOUND: 'stopped', CHAT_JOB_NOT_CANCELLABLE: 'answered' },
  });
}
