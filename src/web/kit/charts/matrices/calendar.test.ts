/*
 * Checks where calendar cells lie and how high and strong they are, from ten days to 240.
 */
import { drawChart, numbersOf } from '../drawChart.testing';

test('a week is a row, and a day without a value keeps its place', () => {
  const { marks, count } = drawChart({
    kind: 'calendar',
    values: [100, null, -50, 0, 0, 0, 0, 0, 0, 0],
  });
  expect(count).toBe(9);
  const [first, loss] = numbersOf(marks, 'x', 'y', 'fill-opacity');
  expect(first).toEqual([6, 32, 0.9]);
  expect(loss).toEqual([117.4, 32, 0.6]);
  expect(marks[1]?.getAttribute('fill')).toContain('--bad');
  // Index 7 starts the second row: 28 for the cell and 4 for the gap lead from 32 to 64.
  expect(numbersOf(marks.slice(-3), 'x', 'y')).toEqual([
    [6, 64],
    [61.7, 64],
    [117.4, 64],
  ]);
});

test('a month fills the plot to its bottom', () => {
  const { marks } = drawChart({ kind: 'calendar', values: Array(31).fill(1) });
  expect(numbersOf(marks.slice(-1), 'y', 'height')).toEqual([[158.4, 27.6]]);
});

// 240 days make 35 rows; gaps of 4 would need 136, more than the whole chart of 96.
test('the days of many months still have a height', () => {
  const { marks } = drawChart({ kind: 'calendar', values: Array(240).fill(1), height: 96 });
  expect(Math.min(...numbersOf(marks, 'height').flat())).toBeGreaterThan(1);
});
