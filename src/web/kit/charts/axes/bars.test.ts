/*
 * Draws bar, histogram, combo and stacked-share charts and reads positions and sizes back from
 * their marks. The expected numbers rest on a plot from y 32 to 186 and x 6 to 392, so a full
 * scale is 154 high or 386 wide.
 */
import { drawChart, numbersOf } from '../drawChart.testing';

const series = ['a', 'b', 'c', 'd'].map((id) => ({ id, field: id, label: id }));
const data = [{ key: 'k', label: 'Понедельник', values: { a: 30, b: 10, c: -10, d: 500 } }];

// The scale runs from -10 to 30, so a unit is 154 / 40 = 3.85 high and zero lies at 147.5; 30
// rises 115.5 from there and -10 hangs 38.5 below.
test('bars reach from zero to their value, downwards when it is negative', () => {
  const { marks } = drawChart({ kind: 'bar', values: [30, null, -10] });
  expect(numbersOf(marks, 'y', 'height')).toEqual([
    [32, 115.5],
    [147.5, 38.5],
  ]);
});

// If the 500 of the fourth series counted, the first bar would shrink far below 115.5.
test('only three series stand side by side, and only they set the scale', () => {
  const { marks } = drawChart({ kind: 'bar', data, series });
  const bars = numbersOf(marks, 'x', 'width', 'height');
  expect(bars.map(([, , height]) => height)).toEqual([115.5, 38.5, 38.5]);
  const [[first = 0, width = 0] = [], [second = 0] = []] = bars;
  expect(second).toBeGreaterThanOrEqual(first + width);
});

test('a histogram draws its first series alone', () => {
  expect(drawChart({ kind: 'histogram', data, series }).count).toBe(1);
});

// On a scale from 0 to 30 the line's 10 stands at 186 - 154 / 3 = 134.7.
test('a combo puts its line over the bars and their middles, on the same scale', () => {
  const { marks, count } = drawChart({ kind: 'combo', data, series });
  expect(count).toBe(2);
  const [[x = 0, width = 0, y] = []] = numbersOf(marks.slice(0, 1), 'x', 'width', 'y');
  expect(numbersOf(marks.slice(1), 'cx', 'cy')).toEqual([[x + width / 2, 134.7]]);
  expect(y).toBe(32);
  expect(drawChart({ kind: 'combo', values: [1, 2] }).count).toBe(0);
});

// 30 and 10 make 40, hence 75% and 25%; the negative third value gets no part.
test('shares fill the whole column, or the whole row', () => {
  const { marks, count } = drawChart({ kind: 'stacked-share', data, series: series.slice(0, 3) });
  expect(count).toBe(2);
  expect(numbersOf(marks, 'y', 'height')).toEqual([
    [70.5, 115.5],
    [32, 38.5],
  ]);
  const rows = drawChart({
    kind: 'stacked-share',
    orientation: 'horizontal',
    data,
    series: series.slice(0, 3),
  });
  expect(numbersOf(rows.marks, 'x', 'width')).toEqual([
    [6, 289.5],
    [295.5, 96.5],
  ]);
  expect(rows.find('[data-pelmora-stacked-value]').map((text) => text.textContent)).toEqual([
    '75%',
    '25%',
  ]);
  expect(rows.find('[data-pelmora-axis-label]')).toEqual([]);
});
