/*
 * Checks one 5200 ms breath and the point enlargement.
 */
import { breathAt, dotScale } from './breath';

test.each([
  [0, 1],
  [1300, 1.015],
  [2600, 1.03],
  [3900, 1.015],
  [5200, 1],
])('the orb at %s ms', (timeMs, scale) => expect(breathAt(timeMs)).toBeCloseTo(scale, 10));

test('points grow only on a surface that is shown very small', () => {
  // 0.45 / 0.5 is raised to 1.
  expect([1, 0.5, 0.3].map(dotScale)).toEqual([1, 1, 1.5]);
});
