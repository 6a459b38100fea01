/*
 * Checks where scatter points, threshold lines and quadrant names end up.
 */
import { drawChart, numbersOf } from '../drawChart.testing';

const data = [
  [0, 10],
  [50, 30],
  [100, null],
].map(([sold, value], index) => ({
  key: `d${index}`,
  label: `Блюдо ${index}`,
  values: { sold, value },
}));

// The third datum has no value and so no point, yet its 100 still stretches the x scale, which is
// why 50 lands in the middle at 199. Without an x field the indexes 0, 1 and 2 serve as x values.
test('points stand at their two values, or at their place in the row', () => {
  const placed = drawChart({ kind: 'scatter', data, fields: { x: 'sold' } });
  expect(numbersOf(placed.marks, 'cx', 'cy')).toEqual([
    [6, 186],
    [199, 32],
  ]);
  expect(
    numbersOf(drawChart({ kind: 'scatter', values: [10, 20, 30] }).marks, 'cx').flat(),
  ).toEqual([6, 199, 392]);
});

// Names need both thresholds, and the fifth is dropped. Odd indexes are the right-hand names.
test.each([
  ['both thresholds', { x: { threshold: 80 }, y: { threshold: 20 } }, 4],
  ['one threshold', { x: { threshold: 80 } }, 0],
])('quadrants with %s', (_, axes, count) => {
  const { find } = drawChart({
    kind: 'scatter',
    data,
    fields: { x: 'sold' },
    axes: { ...axes, quadrants: ['Загадки', 'Звёзды', 'Балласт', 'Ходовые', 'Лишние'] },
  });
  const names = find('[data-pelmora-quadrant-label]');
  expect(names).toHaveLength(count);
  const [line = 0] = numbersOf(find('[data-pelmora-threshold="x"]'), 'x1').flat();
  numbersOf(names, 'x').forEach(([x = 0], index) => expect(x > line).toBe(index % 2 === 1));
});
