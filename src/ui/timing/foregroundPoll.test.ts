/*
 * Runs the polling hook on fake timers with a simulated app state and checks the moments at which
 * polls begin, in ms since the test's setup. Each hook test mounts through `startPolls`, moves
 * time with `pass` and may call `changeAppState` or rerender in between. A poll takes 1000 ms, so
 * with the default interval of 2500 ms undisturbed starts lie 3500 ms apart. The last test calls
 * the growing interval directly, without the hook.
 */
import { act, renderHook } from '@testing-library/react-native';
import { AppState, type AppStateStatus } from 'react-native';
import { backoffInterval, type IsAlive, useForegroundPoll } from './foregroundPoll';

type Options = Parameters<typeof useForegroundPoll>[1];

let startedAt: number;
let changeAppState: (state: AppStateStatus) => void;

beforeEach(() => {
  jest.useFakeTimers();
  startedAt = Date.now();
  const listeners = new Set<(state: AppStateStatus) => void>();
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
    listeners.add(listener);
    return { remove: () => void listeners.delete(listener) };
  });
  // `currentState` has to change before the listeners are called, because `run` reads it again to
  // decide whether to poll.
  changeAppState = (state) => {
    AppState.currentState = state;
    listeners.forEach((listener) => listener(state));
  };
  changeAppState('active');
});

afterEach(() => jest.useRealTimers());

const wait = (ms: number) => new Promise<void>((resolve) => setTimeout(resolve, ms));
const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

/** Polls that note when they began, each taking a second. */
async function startPolls(options: Partial<Options> = {}) {
  const begun: number[] = [];
  const alive: IsAlive[] = [];
  async function poll(isAlive: IsAlive) {
    begun.push(Date.now() - startedAt);
    alive.push(isAlive);
    await wait(1000);
    // With a poll that rejects, the tests also show that a failure leads to the next poll.
    throw new Error('No connection');
  }
  const hook = await renderHook(
    (changed: Partial<Options>) =>
      useForegroundPoll(poll, { enabled: true, intervalMs: 2500, ...options, ...changed }),
    { initialProps: {} },
  );
  return { begun, alive, ...hook };
}

test('waits out the interval after each poll, failed ones too', async () => {
  const { begun } = await startPolls();
  await pass(8000);
  expect(begun).toEqual([0, 3500, 7000]);
});

test('rests in the background and polls at once on the return', async () => {
  const { begun } = await startPolls();
  await pass(2000);
  changeAppState('background');
  await pass(10_000);
  changeAppState('active');
  await pass(3500);
  // The timer goes on in the background, but `run` skips the poll there. The return at 12,000
  // polls at once; that poll ends at 13,000, and 2500 ms later the next begins.
  expect(begun).toEqual([0, 12_000, 15_500]);
});

test('a return takes over from a poll whose connection may have died meanwhile', async () => {
  const { begun, alive } = await startPolls();
  await pass(500);
  changeAppState('active');
  // The second run replaces `latest`, so the first poll is stale at once. When it ends at 1000 it
  // schedules nothing, and the next start follows from the second poll: 500 + 1000 + 2500 = 4000.
  expect(alive.map((isAlive) => isAlive())).toEqual([false, true]);
  await pass(3500);
  expect(begun).toEqual([0, 500, 4000]);
});

test('a poll under way when polling ends learns that it is no longer wanted', async () => {
  const { begun, alive, rerender } = await startPolls();
  await pass(500);
  expect(alive[0]?.()).toBe(true);
  await rerender({ enabled: false });
  await pass(10_000);
  expect(alive[0]?.()).toBe(false);
  expect(begun).toEqual([0]);
});

test('another restart key begins afresh while the old poll still runs', async () => {
  const { begun, alive, rerender } = await startPolls({ restartKey: 'one' });
  await pass(500);
  await rerender({ restartKey: 'two' });
  expect(begun).toEqual([0, 500]);
  expect(alive.map((isAlive) => isAlive())).toEqual([false, true]);
});

test('a shorter interval counts from the end of the last poll', async () => {
  const { begun, rerender } = await startPolls({ intervalMs: 60_000 });
  await pass(1500);
  await rerender({ intervalMs: 1000 });
  await pass(600);
  // The poll ended at 1000 and the change comes at 1500, so 500 ms of the new interval are left.
  expect(begun).toEqual([0, 2000]);
});

test('a stepped interval grows, then turns to the slow one when its time is over', () => {
  const next = backoffInterval([4000, 8000, 16_000], 180_000, 20_000);
  // The limit counts from the first call of `next`, so this wait uses up none of it.
  jest.advanceTimersByTime(50_000);
  expect([next(), next(), next(), next()]).toEqual([4000, 8000, 16_000, 16_000]);
  jest.advanceTimersByTime(180_000);
  expect([next(), next()]).toEqual([20_000, 20_000]);
});
