import { isTransportError } from '@/api/errors';

export const OFFLINE_AFTER_FAILURES = 3;

export type OutageGauge = ReturnType<typeof createOutageGauge>;

/** Tells a lost connection from a single failed poll. */
export function createOutageGauge(limit = OFFLINE_AFTER_FAILURES) {
  let inARow = 0;
  return {
    /** True when the connection counts as lost. Any reply from the service, even a refusal, shows that it isn't. */
    failure(error: unknown): boolean {
      inARow = isTransportError(error) ? inARow + 1 : 0;
      return inARow >= limit;
    },
    success() {
      inARow = 0;
    },
  };
}

/** Counts the requests of one poll as one; null stands for a request that succeeded. */
export function noteCycle(gauge: OutageGauge, errors: readonly unknown[]): boolean {
  const error = errors.find(isTransportError) ?? errors.find(Boolean);
  if (error) return gauge.failure(error);
  gauge.success();
  return false;
}
