import type { startService } from '../../service/start.ts';

type Host = { startService: typeof startService; fetch: typeof fetch };

/** What `environment.cjs` hands in from outside the sandbox. */
export const host = (globalThis as unknown as { walkHost: Host }).walkHost;
