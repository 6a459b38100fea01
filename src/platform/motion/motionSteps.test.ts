/*
 * Checks the sampling with a squared easing, whose values are easy to work out.
 */
import { motionSteps } from './motionSteps';

test('a motion reaches each of its frames in time, along the curve', () => {
  const frames = [{ at: 0 }, { at: 0.2, x: 0 }, { at: 0.3, x: 80, opacity: 0 }, { at: 1, x: 80 }];
  const { times, values } = motionSteps(frames, (share) => share ** 2);
  const at = (time: number) => times.findIndex((moment) => Math.abs(moment - time) < 1e-9);
  const x = values('x', 0);
  // 0.25 is halfway from 0.2 to 0.3, and 80 * 0.5 ** 2 = 20.
  expect([0, 0.2, 0.25, 0.3, 1].map((time) => x[at(time)])).toEqual([0, 0, 20, 80, 80]);
  expect(values('opacity', 1)[at(0.3)]).toBe(0);
  expect(times).toEqual(times.toSorted((one, other) => one - other));
});
