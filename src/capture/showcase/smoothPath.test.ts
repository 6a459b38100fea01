/*
 * Pins the exact path text and checks the sampled length.
 */
import { smoothPath, smoothPathLength, type Point } from './smoothPath';

test.each<[Point[], string]>([
  [[[5, 5]], 'M5 5'],
  [
    [
      [0, 0],
      [10, 10],
      [20, 0],
    ],
    'M0 0 C1.7 1.7 6.7 10.0 10 10 C13.3 10.0 18.3 1.7 20 0',
  ],
])('the curve through %j', (points, path) => {
  expect(smoothPath(points)).toBe(path);
});

test('a curve through points on one line is as long as the line', () => {
  // The spans measure 5 and 10; control points on the same line keep the curve straight.
  expect(
    smoothPathLength([
      [0, 0],
      [3, 4],
      [9, 12],
    ]),
  ).toBeCloseTo(15);
});
