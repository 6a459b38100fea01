import { sleep } from '@/lib/async/sleep';
import { pauseUntilConnected } from '../transport/connection';
import { SILENCE_LIMIT_MS } from '../transport/timeLimits';
import { createStopCheck, isRetryableJobError, type JobLoopOptions } from './jobLoop';

/** Repeating a start is safe: it carries the client's own job id, by which the service finds the first one. */
export const startsJob = { method: 'POST', silenceMs: SILENCE_LIMIT_MS };

const MAX_DOUBLINGS = 5;
const QUICK_RETRY_STEP_MS = 600;

export type BackoffOptions = JobLoopOptions & { intervalMs?: number; maxIntervalMs?: number };

/**
 * Starts a question's job, the analyst's or an agent's. Retries with exponential backoff, or as soon as a lost
 * connection is back, until the service accepts or refuses; null once aborted or signed out.
 */
export async function startChatJobUntilConnected<Job>(
  start: () => Promise<Job>,
  { signal, wait = sleep, intervalMs = 1500, maxIntervalMs = 30_000 }: BackoffOptions = {},
): Promise<Job | null> {
  const stopped = createStopCheck(signal);
  for (let retries = 0; !stopped(); retries += 1) {
    try {
      return await start();
    } catch (error) {
      if (!isRetryableJobError(error)) throw error;
    }
    const delay = Math.min(intervalMs * 2 ** Math.min(retries, MAX_DOUBLINGS), maxIntervalMs);
    await pauseUntilConnected(wait(delay));
  }
  return null;
}

export type QuickRetryOptions = JobLoopOptions & { attempts?: number };

/** Tries a few times in quick succession, then rejects with the last error. */
export async function startWithRetry<Job>(
  start: () => Promise<Job>,
  { signal, wait = sleep, attempts = 3 }: QuickRetryOptions = {},
): Promise<Job> {
  const stopped = createStopCheck(signal);
  for (let attempt = 1; ; attempt += 1) {
    try {
      return await start();
    } catch (error) {
      if (!isRetryableJobError(error) || attempt >= attempts) throw error;
      await wait(QUICK_RETRY_STEP_MS * attempt);
      if (stopped()) throw error;
    }
  }
}
