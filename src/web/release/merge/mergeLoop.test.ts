/** @jest-environment jsdom */
import { startMergeLoop } from './mergeLoop';

test('resumes at the frame where it froze, and draws nothing while paused or holding', () => {
  jest.useFakeTimers();
  const draw = jest.fn();
  const setPaused = startMergeLoop(draw);
  const drawnWithin = (ms: number) => {
    draw.mockClear();
    jest.advanceTimersByTime(ms);
    return draw.mock.calls.map(([time]) => time as number);
  };

  drawnWithin(2_000);
  setPaused(true);
  expect(drawnWithin(30_000)).toEqual([]);
  // A repeated pause must not move the moment of freezing.
  setPaused(true);
  setPaused(false);
  expect(drawnWithin(2_000)[0]).toBeCloseTo(2, 1);
  // From about 4 this runs to 6.6, just short of the fade at 6.65.
  expect(drawnWithin(2_600)).toEqual([]);
  // Another 0.9 makes 7.5, half a second into the next cycle.
  expect(drawnWithin(900).at(-1)).toBeCloseTo(0.5, 1);
});
