/*
 * Tests the order of the statuses and the updater's guards. The updater runs against a fake
 * runtime with a real store but mocked check, download and reload, so the number of calls shows
 * which requests got through.
 */
import { createStore } from '@/lib/state/store';
import type { UpdatesState } from '@/platform/version/updates.types';
import { deriveOtaUiState } from './otaStatus';
import { createOtaUpdater } from './otaUpdater';

// Goes from the weakest cause to the strongest and keeps adding to the same input, so each
// expected status has to win over all causes below it. The list is copied first because reverse()
// changes an array in place.
test('each status outranks those after it', () => {
  const ranking = [
    ['ready', { pending: true }],
    ['restarting', { restarting: true }],
    ['downloading', { downloading: true }],
    ['checking', { startingUp: true }],
    ['available', { available: true }],
    ['emergency', { emergency: true }],
    ['error', { failed: true }],
    ['current', { lastCheckedAt: new Date() }],
    ['idle', {}],
  ] as const;
  // Progress is present from the first round, which also proves that a percentage appears only
  // while downloading: 0.367 becomes 37.
  let input = { enabled: true, emergency: false, progress: 0.367 };
  for (const [status, cause] of [...ranking].reverse()) {
    input = { ...input, ...cause };
    const progressPercent = status === 'downloading' ? 37 : undefined;
    expect(deriveOtaUiState(input)).toEqual({ status, progressPercent });
  }
  // By now the input carries every cause at once, and 'disabled' still wins.
  expect(deriveOtaUiState({ ...input, enabled: false }).status).toBe('disabled');
});

/**
 * The mocks never write to the store, so the runtime's state stays as given and only the updater's
 * own bookkeeping can hold back a repeated call.
 */
function setUp(state: UpdatesState = {}) {
  const runtime = {
    enabled: true,
    emergency: false,
    embedded: true,
    state: createStore(state),
    check: jest.fn(async () => false),
    download: jest.fn(async () => {}),
    reload: jest.fn(async () => {}),
  };
  return { runtime, updater: createOtaUpdater(runtime) };
}

afterEach(() => jest.useRealTimers());

test('a return to the app checks at most every 15 minutes, even when the check failed', async () => {
  jest.useFakeTimers();
  const { runtime, updater } = setUp();
  runtime.check.mockRejectedValueOnce(new Error('offline'));
  // The minutes are steps, not totals: the calls come at 0, 10 and 16 minutes. The one at 10 is
  // skipped, so the failure stays recorded; the one at 16 is past the 15 minutes, runs and clears
  // it.
  for (const [minutes, checks, failed] of [
    [0, 1, true],
    [10, 1, true],
    [6, 2, false],
  ] as const) {
    jest.advanceTimersByTime(minutes * 60_000);
    await updater.check({ forced: false });
    expect([runtime.check.mock.calls.length, updater.own.get().failed]).toEqual([checks, failed]);
  }
});

test.each([
  ['asks once', {}, 1, 0],
  ['downloads a known update without asking', { available: true }, 0, 1],
  ['leaves a busy runtime alone', { available: true, downloading: true }, 0, 0],
])('a double tap on the card %s', async (_, state, checks, downloads) => {
  const { runtime, updater } = setUp(state);
  // Both calls start before either can finish, so the second must join the first instead of
  // sending its own request.
  await Promise.all([updater.check({ forced: true }), updater.check({ forced: true })]);
  expect(runtime.check).toHaveBeenCalledTimes(checks);
  expect(runtime.download).toHaveBeenCalledTimes(downloads);
});

test('a restart that failed can be tried again', async () => {
  const { runtime, updater } = setUp({ pending: true });
  runtime.reload.mockRejectedValueOnce(new Error('busy'));
  await updater.install();
  // The failed restart has released the guard, so one of these two calls gets through and the
  // other is ignored: two reloads in total.
  await Promise.all([updater.install(), updater.install()]);
  expect(runtime.reload).toHaveBeenCalledTimes(2);
});
