import { errorCodeOf } from '@/lib/errorCode';

/**
 * "answered": the job had already ended by itself, so follow it to show its end.
 * "stopped": it is cancelled or never existed. "unreachable": its state is unknown.
 */
export type StopOutcome = 'answered' | 'stopped' | 'unreachable';

type CancelRules<Job> = {
  /** Whether the job in the reply got to its end before the cancel did. */
  isAnswered: (job: Job) => boolean;
  /** What the service's refusals mean, by error code. */
  refusals: Partial<Record<string, StopOutcome>>;
};

/** Sends a cancel request and says what it achieved. Never rejects. */
export async function cancelJob<Job>(
  cancel: () => Promise<Job>,
  { isAnswered, refusals }: CancelRules<Job>,
): Promise<StopOutcome> {
  try {
    return isAnswered(await cancel()) ? 'answered' : 'stopped';
  } catch (error) {
    return refusals[errorCodeOf(error)] ?? 'unreachable';
  }
}
