import { act, renderHook } from '@testing-library/react-native';
import { createLayoutWait } from './layoutWait';

type Step = [event: 'hasHeight' | 'contentReady' | 'mounted' | 'loaded', thenMs: number];

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test.each<[string, Step[], boolean]>([
  [
    'a page that tells its height and that it is ready',
    [
      ['contentReady', 0],
      ['hasHeight', 0],
    ],
    true,
  ],
  ['a page that tells its height alone', [['hasHeight', 0]], false],
  [
    'a page that was loaded and says nothing',
    [
      ['mounted', 0],
      ['loaded', 1_500],
    ],
    true,
  ],
  [
    'the same a little earlier',
    [
      ['mounted', 7_000],
      ['loaded', 1_400],
    ],
    false,
  ],
  ['a page that never comes', [['mounted', 8_000]], true],
])('%s', async (_, steps, isLaidOut) => {
  const wait = createLayoutWait(false);
  const { result } = await renderHook(wait.useLaidOut);
  for (const [event, ms] of steps) {
    await act(async () => {
      wait[event]();
      await jest.advanceTimersByTimeAsync(ms);
    });
  }
  expect(result.current).toBe(isLaidOut);
});
