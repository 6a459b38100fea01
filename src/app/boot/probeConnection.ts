/*
 * Finds out which way to the service works, and switches the client's transport if that helps.
 * `probeConnection` sends its requests in parallel and turns failures into results too, so one
 * dead line doesn't hide the outcome of the others. `applyFallbackTransport` then judges the two
 * service probes by name; the outside one plays no part in that choice.
 */
import { enableFallbackTransport, isFallbackTransport } from '@/api/transport/fallbackTransport';
import { fetchWithAbortTimeout, REQUEST_TIMEOUT } from '@/api/transport/transports';
import { secondFetch, standardFetch } from '@/platform/network/httpClients';
import { API_BASE } from '@/platform/network/service';
import { buildSettings } from '@/platform/version/buildSettings';

const PROBE_TIMEOUT_MS = 8_000;

export const STANDARD_TRANSPORT = 'std';
export const FALLBACK_TRANSPORT = 'alt';

export type ProbeResult = { name: string; ok: boolean; ms: number; detail: string };

// Survives logout: it is about the connection, not the user.
let running: Promise<ProbeResult[]> | null = null;

/** Probes the service over both HTTP clients, and an outside URL. Single-flight. */
export function probeConnection(): Promise<ProbeResult[]> {
  const health = `${API_BASE}/health`;
  const outside = buildSettings.probeUrl;
  // Callers during a run share its promise; `finally` empties the slot, so the next call measures
  // afresh.
  running ??= Promise.all([
    probe(STANDARD_TRANSPORT, health, standardFetch),
    probe(FALLBACK_TRANSPORT, health, secondFetch),
    ...(outside ? [probe('net', outside, standardFetch)] : []),
  ]).finally(() => (running = null));
  return running;
}

/** Moves the client to its second HTTP client when only that one gets through; true when it did. */
export function applyFallbackTransport(results: ProbeResult[]): boolean {
  const answers = (name: string) => results.find((result) => result.name === name)?.ok ?? false;
  // With `std` failed and `alt` answered it switches; if `std` answered, both failed or the switch
  // was made before, it returns false.
  if (isFallbackTransport() || answers(STANDARD_TRANSPORT) || !answers(FALLBACK_TRANSPORT)) {
    return false;
  }
  enableFallbackTransport();
  return true;
}

/** "std ✓ 200 0.4с" */
export function describeProbe({ name, ok, detail, ms }: ProbeResult): string {
  return `${name} ${ok ? '✓' : '✕'} ${detail} ${(ms / 1000).toFixed(1)}с`;
}

async function probe(
  name: string,
  url: string,
  client: typeof standardFetch,
): Promise<ProbeResult> {
  const started = Date.now();
  const result = (ok: boolean, detail: string) => ({ name, ok, ms: Date.now() - started, detail });
  try {
    const reply = await fetchWithAbortTimeout(client, PROBE_TIMEOUT_MS)(url, {});
    // Any HTTP status counts as getting through: a 503 gives `ok: true` with the detail `503`.
    return result(true, String(reply.status));
  } catch (error) {
    const cause = error instanceof Error ? error.name : 'error';
    return result(false, cause === REQUEST_TIMEOUT ? 'timeout' : cause);
  }
}
