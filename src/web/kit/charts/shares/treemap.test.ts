/*
 * Checks that a treemap skips data without a positive value yet keeps the original indexes of the
 * others.
 */
import { drawChart } from '../drawChart.testing';

test('a tile for each positive value, as wide as its share', () => {
  const { marks, count } = drawChart({ kind: 'treemap', values: [300, 0, 100, -50, null] });
  expect(count).toBe(2);
  expect(marks.map((tile) => tile.getAttribute('data-pelmora-index'))).toEqual(['0', '2']);
  // Adding the gap of 4 back restores the exact 3 to 1 ratio.
  const [wide = 0, slim = 0] = marks.map((tile) => Number(tile.getAttribute('width')) + 4);
  expect(wide / slim).toBeCloseTo(3);
});
