/*
 * Checks when the `fetch` transport gives up and with which error. Fake timers drive the silence
 * limit of 50 ms, and small fake clients play a server that never replies, one that refuses, and
 * one that sends its body in parts.
 */
import { fetchWithAbortTimeout, REQUEST_TIMEOUT } from './transports';

type Fetch = Parameters<typeof fetchWithAbortTimeout>[0];

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a call that runs out of time says so', async () => {
  const never: Fetch = (_url, { signal }) =>
    new Promise((_resolve, reject) => {
      // Rejects with another error, so the expected name can come only from the transport.
      signal?.addEventListener('abort', () => reject(new Error('aborted')));
    });
  const call = fetchWithAbortTimeout(never, 50)('', {}).catch((error: Error) => error.name);
  // Somebody sets the phone's clock back meanwhile.
  jest.setSystemTime(Date.now() - 3_600_000);
  // Were silence measured by the wall clock, it would now be about minus an hour, and the timer
  // would start over instead of giving up.
  await jest.advanceTimersByTimeAsync(50);
  expect(await call).toBe(REQUEST_TIMEOUT);
});

test('a call that fails by itself keeps its error and leaves no timer', async () => {
  const lost: Fetch = () => Promise.reject(new Error('refused'));
  await expect(fetchWithAbortTimeout(lost, 50)('', {})).rejects.toThrow('refused');
  expect(jest.getTimerCount()).toBe(0);
});

// Three pauses of 40 ms exceed 50 in total, but each part restarts the count. With 40 and 60, the
// limit passes at 90 ms, before the second part is due at 100.
test.each<[string, number[], unknown]>([
  ['takes long but never falls silent', [40, 40, 40], { status: 'OK' }],
  ['breaks off', [40, 60], REQUEST_TIMEOUT],
])('a reply that %s', async (_, pauses, outcome) => {
  const parts = ['{"status":', '"OK"', '}'].map((part) => new TextEncoder().encode(part));
  const slowly: Fetch = async (_url, { signal }) => {
    async function read() {
      await new Promise((resolve) => setTimeout(resolve, pauses.shift() ?? 0));
      signal?.throwIfAborted();
      const value = parts.shift();
      return { done: !value, value };
    }
    return { ...new Response(), body: { getReader: () => ({ read }) } } as unknown as Response;
  };
  const call = fetchWithAbortTimeout(slowly, 50)('', {}).then(
    (reply) => reply.json(),
    (error: Error) => error.name,
  );
  await jest.advanceTimersByTimeAsync(200);
  expect(await call).toEqual(outcome);
});
