/**
 * A mock of `api/client`: every request stays pending until the test answers it, so that replies can come late, out
 * of order or never.
 */
type Waiting = { request: string; resolve(data: unknown): void; reject(error: Error): void };

const waiting: Waiting[] = [];
const bodies: [request: string, body: unknown][] = [];

export function api(
  path: string,
  { method = 'GET', body }: { method?: string; body?: unknown } = {},
) {
  const request = `${method} ${path}`;
  bodies.push([request, body]);
  return new Promise((resolve, reject) => waiting.push({ request, resolve, reject }));
}

export const apiForm = (path: string) => api(path, { method: 'POST' });

/** Answers the oldest waiting request of this kind, or the newest. */
export async function answer(
  request: string,
  data: unknown = {},
  which: 'oldest' | 'newest' = 'oldest',
): Promise<void> {
  await settle();
  take(request, which).resolve(data);
  await settle();
}

/** Without a status no reply came. */
export async function refuse(request: string, code = 'NETWORK', status?: number): Promise<void> {
  await settle();
  take(request).reject(Object.assign(new Error(code), { name: 'ApiError', code, status }));
  await settle();
}

/** The requests since the last call, as [request, body]. */
export async function sent(): Promise<typeof bodies> {
  await settle();
  return bodies.splice(0);
}

/** Between two tests: nothing of the last one is answered any more. */
export function forgetRequests(): void {
  waiting.length = 0;
  bodies.length = 0;
}

/** Flushes pending promises. */
export async function settle(): Promise<void> {
  for (let turn = 0; turn < 30; turn += 1) await Promise.resolve();
}

function take(request: string, which: 'oldest' | 'newest' = 'oldest'): Waiting {
  const isIt = (held: Waiting) => held.request === request;
  const place = which === 'oldest' ? waiting.findIndex(isIt) : waiting.findLastIndex(isIt);
  const [found] = place < 0 ? [] : waiting.splice(place, 1);
  if (!found) throw new Error(`No ${request} among ${waiting.map((held) => held.request).join()}`);
  return found;
}
