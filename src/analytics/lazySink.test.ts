/*
 * Checks that the lazy sink holds calls back until its client has loaded, then passes them on in
 * order, and that a failed load is harmless to callers.
 */
import type { AnalyticsClient } from '@/platform/system/analyticsClient';
import { createLazySink } from './lazySink';

function recordingClient() {
  const calls: unknown[][] = [];
  const record =
    (name: string) =>
    (...values: unknown[]) =>
      void calls.push([name, ...values]);
  const client: AnalyticsClient = {
    capture: record('capture'),
    screen: async (...values) => record('screen')(...values),
    identify: record('identify'),
    register: async (props) => record('register')(props),
    reset: record('reset'),
    captureException: record('captureException'),
    addExceptionStep: record('addExceptionStep'),
  };
  return { client, calls };
}

test('early events wait for the client and keep their time', async () => {
  // The fake clock also drives `Date`, so the captured event must carry 5,000 although it is
  // delivered at 7,000.
  jest.useFakeTimers({ now: 5_000 });
  const { client, calls } = recordingClient();
  // The third argument of `setTimeout` is handed to `resolve`, so the promise yields the client
  // after two seconds.
  const loading = new Promise<AnalyticsClient>((resolve) => setTimeout(resolve, 2_000, client));
  const sink = createLazySink(loading, { app_build: '7' });
  sink.identify('u1', {});
  sink.capture('push_opened', { kind: 'news' });
  expect(calls).toEqual([]);
  await jest.advanceTimersByTimeAsync(2_000);
  // By now the client is there, so this goes straight to it, and the common properties are
  // registered again.
  sink.reset();
  expect(calls).toEqual([
    ['register', { app_build: '7' }],
    ['identify', 'u1', {}],
    ['capture', 'push_opened', { kind: 'news' }, { timestamp: new Date(5_000) }],
    ['reset'],
    ['register', { app_build: '7' }],
  ]);
  jest.useRealTimers();
});

test('without the client nothing is kept and nothing fails', async () => {
  const sink = createLazySink(Promise.reject(new Error('no network')), {});
  sink.capture('push_opened', {});
  // Gives the rejection handler its turn, so the next capture meets the sink that discards calls.
  await Promise.resolve();
  expect(() => sink.capture('push_opened', {})).not.toThrow();
});
