/*
 * Draws parallel axes and small multiples and checks that series of different ranges keep scales
 * of their own.
 */
import { drawChart, numbersOf } from '../drawChart.testing';

const series = ['a', 'b', 'c'].map((id) => ({ id, field: id, label: id }));
const data = (count: number) =>
  Array.from({ length: count }, (_, index) => ({
    key: `d${index}`,
    label: `${index}`,
    values: { a: index, b: 1_000 - index, c: index ? index : null },
  }));

test('each axis has its own range, and a gap lies at its bottom', () => {
  const { marks, count } = drawChart({ kind: 'parallel', series, data: data(3) });
  expect(count).toBe(3);
  // `a` runs from 0 to 2, `b` from 998 to 1000 and `c` from 1 to 2. The first datum lacks `c` and
  // ends at 186, as does the second, whose 1 is the smallest there.
  expect(marks.map((line) => line.getAttribute('d'))).toEqual([
    'M6.00 186.00 L199.00 32.00 L392.00 186.00',
    'M6.00 109.00 L199.00 109.00 L392.00 186.00',
    'M6.00 32.00 L199.00 186.00 L392.00 32.00',
  ]);
});

test('eight lines are enough, and a single axis shows dots', () => {
  expect(drawChart({ kind: 'parallel', series, data: data(12) }).count).toBe(8);
  const { marks } = drawChart({ kind: 'parallel', values: [1, 2] });
  expect(marks.map(({ tagName }) => tagName)).toEqual(['circle', 'circle']);
});

test('small charts stand side by side, each with its own range', () => {
  const { marks } = drawChart({ kind: 'small-multiples', series, data: data(2) });
  // `c` has a value for the second datum alone; its dot keeps the x of 189 that this datum has in
  // the first chart.
  expect(numbersOf(marks, 'cx', 'cy')).toEqual([
    [16, 95],
    [189, 22],
    [201, 22],
    [374, 95],
    [189, 159.5],
  ]);
});
