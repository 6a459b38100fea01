/*
 * Checks the two timing hooks on fake timers, just before and right at their limits.
 */
import { act, renderHook } from '@testing-library/react-native';
import { useLongWait } from './useLongWait';
import { useSettledText } from './useSettledText';

const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));

beforeEach(() => jest.useFakeTimers());

test('a step that comes and goes within the hold is never shown', async () => {
  const { result, rerender } = await renderHook(useSettledText, { initialProps: 'A' });
  for (const text of ['B', 'C']) {
    await wait(300);
    await rerender(text);
  }
  // A has been up for 600 ms, so this makes 999; one more ends its hold.
  await wait(399);
  expect(result.current).toBe('A');
  await wait(1);
  expect(result.current).toBe('C');
});

test('an interruption starts the long wait over', async () => {
  const { result, rerender } = await renderHook(useLongWait, { initialProps: true });
  await wait(39_000);
  await rerender(false);
  await rerender(true);
  // That is 78 seconds in all, but only 39 since the interruption.
  await wait(39_000);
  expect(result.current).toBe(false);
  await wait(1000);
  expect(result.current).toBe(true);
});
