import { isApiError } from '@/lib/errorCode';
import { currentSession } from '../tokens';

/** Options that starting and polling share. */
export type JobLoopOptions = {
  /** Checked between steps: it cuts short neither a request nor a wait. */
  signal?: AbortSignal;
  wait?: (ms: number) => Promise<void>;
};

const RETRYABLE_CODES = ['NETWORK', 'TIMEOUT', 'BAD_RESPONSE', 'INTERNAL_SERVER_ERROR'];

export function isRetryableJobError(error: unknown): boolean {
  return isApiError(error) && RETRYABLE_CODES.includes(error.code);
}

/** A loop also stops with its session, or it would send one user's request with the next user's token. */
export function createStopCheck(signal: AbortSignal | undefined): () => boolean {
  const session = currentSession();
  return () => signal?.aborted === true || currentSession() !== session;
}
