import { sleep } from '@/lib/async/sleep';
import { isServiceTimeKnown, serviceNow } from '@/lib/calendar/serviceClock';
import { createStopCheck, isRetryableJobError, type JobLoopOptions } from './jobLoop';

export type PollOptions<Job> = JobLoopOptions & {
  isDone: (job: Job) => boolean;
  /** Gets every reply, the last one included, but none that arrives after an abort. */
  onUpdate?: (job: Job) => void;
  /** The pause after each request; a function is asked again before every pause. */
  intervalMs?: number | (() => number);
  /** Pauses before the first request too, for a caller that already holds a fresh job. */
  waitFirst?: boolean;
  /** Which failed requests are skipped; any other one rejects. */
  retryOn?: (error: unknown) => boolean;
  /** Ends the poll with `expire(job)` once an unfinished job is older than `maxAgeMs`. */
  expiry?: { maxAgeMs: number; expire: (job: Job) => Job };
  now?: () => number;
};

type Dated = object & { created_at?: string | null };

/** Resolves with the finished or expired job; null once aborted or signed out. */
export async function pollUntilDone<Job extends Dated>(
  fetchJob: () => Promise<Job>,
  options: PollOptions<Job>,
): Promise<Job | null> {
  const { isDone, onUpdate, expiry, intervalMs = 1000, retryOn = isRetryableJobError } = options;
  const { wait = sleep, now = serviceNow } = options;
  const stopped = createStopCheck(options.signal);
  const pause = () => wait(typeof intervalMs === 'function' ? intervalMs() : intervalMs);
  let firstReplyAt: number | null = null;

  if (options.waitFirst) await pause();
  while (!stopped()) {
    let job: Job | undefined;
    try {
      job = await fetchJob();
    } catch (error) {
      if (!stopped() && !retryOn(error)) throw error;
    }
    if (stopped()) break;
    if (job) {
      onUpdate?.(job);
      if (isDone(job)) return job;
      // Not noted before: only a reply tells whether the phone's clock is right.
      firstReplyAt ??= now();
      if (expiry && ageOf(job, firstReplyAt, now()) > expiry.maxAgeMs) return expiry.expire(job);
    }
    await pause();
  }
  return null;
}

/** Counted from the poll's first reply when the job's date is missing, unreadable, ahead, or can't be compared. */
function ageOf(job: Dated, firstReplyAt: number, now: number): number {
  // By a phone's own clock that is an hour fast, every new job would be too old.
  const createdAt = isServiceTimeKnown() ? Date.parse(job.created_at ?? '') : NaN;
  return now - (createdAt <= now ? createdAt : firstReplyAt);
}
