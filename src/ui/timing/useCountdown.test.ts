/*
 * Starts a countdown of 60 seconds, lets something happen to the system clock, and checks what is
 * left after one tick.
 */
import { act, renderHook } from '@testing-library/react-native';
import { useCountdown } from './useCountdown';

const HOUR_MS = 3_600_000;

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test.each([
  ['runs down', () => {}, 59],
  [
    'runs down although the clock is set back',
    () => jest.setSystemTime(Date.now() - 3 * HOUR_MS),
    59,
  ],
  // Timers and `performance.now()` stood still meanwhile.
  ['is over after the phone has slept', () => jest.setSystemTime(Date.now() + HOUR_MS), 0],
])('a countdown %s', async (_, happen, left) => {
  const { result } = await renderHook(useCountdown);
  await act(() => result.current[1](60));
  // The stopwatch is already running here, so the clock jumps within the measured time.
  happen();
  await act(() => jest.advanceTimersByTime(1000));
  expect(result.current[0]).toBe(left);
});
