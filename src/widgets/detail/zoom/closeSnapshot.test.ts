/*
 * Checks that a capture is either kept or released exactly once, depending on when it lands and
 * what happens meanwhile.
 */
import { viewCapture } from '@/platform/display/viewCapture';
import { createCloseSnapshot } from './closeSnapshot';

jest.mock('@/platform/display/viewCapture', () => ({
  viewCapture: { capture: jest.fn(), release: jest.fn() },
}));
jest.useFakeTimers();

// The deadline is 260 ms, so 100 lands in time and 300 lands late.
test.each([
  ['in time is kept', 100, null, 'file'],
  ['after the deadline is released', 300, null, ''],
  ['after a scroll is released', 100, 'discard', ''],
  ['after a close began is released', 100, 'freeze', ''],
] as const)('a capture that lands %s', async (_, ms, meanwhile, kept) => {
  const { capture, release } = jest.mocked(viewCapture);
  release.mockClear();
  capture.mockReturnValue(new Promise((resolve) => setTimeout(() => resolve('file'), ms)));
  const snapshot = createCloseSnapshot();
  void snapshot.prime({} as never);
  // Runs while the capture is still pending, since the fake clock hasn't moved yet.
  if (meanwhile) snapshot[meanwhile]();
  await jest.runAllTimersAsync();
  expect(snapshot.uri.get()).toBe(kept);
  expect(release).toHaveBeenCalledTimes(kept ? 0 : 1);
});
