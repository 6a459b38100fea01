import { sleep } from '@/lib/async/sleep';
import { isOutcomeUnknown, isTransientError } from './errors';
import { authHeader } from './tokens';
import { pauseUntilConnected } from './transport/connection';
import { rawRequest } from './transport/request';

const LONGEST_PAUSE_MS = 16_000;

// Survives logout: it holds only what is listening.
const listeners = new Set<() => void>();
// Survives logout: it is about the connection, not the user.
let waiting = false;

/**
 * Calls `listener` once the service answers again after a change of which nobody knows whether it was made: what is on
 * screen may be out of date. Returns how to stop that.
 */
export function onUnclearOutcome(listener: () => void): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/** Call when a change has failed. Does nothing if the service has refused it. */
export async function changeFailed(error: unknown): Promise<void> {
  if (waiting || listeners.size === 0 || !isOutcomeUnknown(error)) return;
  waiting = true;
  for (let pause = 1_000; !(await isAnswering()); pause = Math.min(2 * pause, LONGEST_PAUSE_MS)) {
    await pauseUntilConnected(sleep(pause));
  }
  waiting = false;
  for (const listener of listeners) listener();
}

/** Asks for what the service answers in its own words, even to refuse it: a login page of a Wi-Fi answers anything. */
const isAnswering = () =>
  rawRequest('/auth/me', { headers: authHeader() }).then(
    () => true,
    (error: unknown) => !isTransientError(error),
  );
