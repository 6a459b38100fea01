/*
 * Fits the general polling loop to jobs that tell their end by `status`, and gives them an age
 * limit, after which the caller's `expire` makes the result.
 */
import { pollUntilDone, type PollOptions } from './pollUntilDone';

export const CHAT_JOB_MAX_AGE_MS = 50 * 60_000;

type Job = { status: string; created_at?: string | null };

export type PollJobOptions<J> = Pick<
  PollOptions<J>,
  'signal' | 'onUpdate' | 'wait' | 'intervalMs' | 'now'
> & { maxAgeMs?: number; expire: (job: J) => J };

/**
 * A status outside these three, even an unfamiliar one, counts as unfinished, so the poll goes on
 * until the age limit.
 */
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
