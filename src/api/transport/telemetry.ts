import { track } from '@/analytics/analytics';
import { createWindowDedupe } from '@/analytics/windowDedupe';

const SLOW_MS = 5_000;
const FAILURE_WINDOW_MS = 30_000;
const SLOW_WINDOW_MS = 60_000;

/** Failures of the connection or of the reply's form; all others are the service's own answers. */
const INFRA_CODES = ['NETWORK', 'BAD_RESPONSE', 'UNKNOWN'];

type Call = { path: string; method: string; durationMs: number };
type FailedCall = Call & { code: string; status?: number; requestId?: string | null };
type Track = (event: string, props: Record<string, unknown>) => void;

/** Reports failing and slow endpoints, each at most once per window. */
export function createApiTelemetry(report: Track, now: () => number = Date.now) {
  const dedupe = createWindowDedupe(now);
  return {
    failure({ code, path, method, durationMs, status, requestId }: FailedCall) {
      const shape = normalizeApiPath(path);
      if (!dedupe.fresh(`e:${code}:${method}:${shape}`, FAILURE_WINDOW_MS)) return;
      report('api_error', {
        code,
        kind: INFRA_CODES.includes(code) ? 'infra' : 'business',
        path: shape,
        method,
        duration_ms: Math.round(durationMs),
        ...(status !== undefined && { status }),
        ...(requestId && { request_id: requestId }),
      });
    },
    success({ path, method, durationMs }: Call) {
      if (durationMs < SLOW_MS) return;
      const shape = normalizeApiPath(path);
      if (!dedupe.fresh(`s:${method}:${shape}`, SLOW_WINDOW_MS)) return;
      report('api_slow', { path: shape, method, duration_ms: Math.round(durationMs) });
    },
  };
}

export const apiTelemetry = createApiTelemetry(track);

const ID = /^([0-9a-f]{16,}|\d{2,}|[\w-]{20,})$/i;

/** The path without its query and with every id hidden. */
export function normalizeApiPath(path: string): string {
  const segments = path.replace(/\?.*/s, '').split('/');
  return segments
    .map((segment, place) =>
      // An invitation's token lets anyone in, and may be as short as a word.
      segments[place - 1] === 'invites' || ID.test(segment) ? ':id' : segment,
    )
    .join('/');
}
