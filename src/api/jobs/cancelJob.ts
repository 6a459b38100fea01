import { errorCodeOf } from '@/lib/errorCode';

/**
 * "answered": the job had already ended by itself, so follow it to show its end.
 * "stopped": it is cancelled or never existed. "unreachable": its state is unknown.
 */
export type StopOutcome = 'answered' | 'stopped' | 'unreachable';

type Requests<Job> = {
  cancel: () => Promise<Job>;
  fetchJob: () => Promise<Job | null>;
  /** Whether the job in the reply got to its end before the cancel did. */
  isAnswered: (job: Job) => boolean;
  /** The service's refusals: it knows no such job, or the job has ended. */
  refusals: { notFound: string; ended: string };
};

/** Sends a cancel request and says what it achieved. Never rejects. */
export async function cancelJob<Job extends { status: string }>({
  cancel,
  fetchJob,
  isAnswered,
  refusals,
}: Requests<Job>): Promise<StopOutcome> {
  try {
    return isAnswered(await cancel()) ? 'answered' : 'stopped';
  } catch (error) {
    const code = errorCodeOf(error);
    if (code === refusals.notFound) return 'stopped';
    if (code !== refusals.ended) return 'unreachable';
  }
  // An earlier try may have cancelled it and lost only its reply.
  const job = await fetchJob().catch(() => null);
  if (!job) return 'unreachable';
  return job.status === 'cancelled' ? 'stopped' : 'answered';
}
