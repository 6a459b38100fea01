/*
 * Runs the hook on fake timers and counts the calls to `onMissed` shortly before the deadline and
 * well after it.
 */
import { renderHook } from '@testing-library/react-native';
import { useShowDeadline } from './useShowDeadline';

let mockActive = true;
jest.mock('@/ui/timing/appActive', () => ({ useAppActive: () => mockActive }));

test.each([
  ['a page that never shows is given up on, once', false, true, 1],
  ['a page that has shown is not', true, true, 0],
  ['nor is one in the background', false, false, 0],
])('%s', async (_, isShown, isActive, calls) => {
  jest.useFakeTimers();
  // Must be set before the hook renders, since the mock reads it at that moment.
  mockActive = isActive;
  const onMissed = jest.fn();
  await renderHook(() => useShowDeadline(isShown, onMissed));
  // At 5.9 seconds 23 ticks have passed (5,750 ms); the 24th reaches 6,000. The long wait
  // afterwards shows that later ticks don't call again.
  jest.advanceTimersByTime(5_900);
  expect(onMissed).not.toHaveBeenCalled();
  jest.advanceTimersByTime(10_000);
  expect(onMissed).toHaveBeenCalledTimes(calls);
});
