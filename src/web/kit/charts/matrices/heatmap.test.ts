/*
 * Counts the columns and rows of heatmaps, and checks how opacity follows the value and which
 * column names are left out.
 */
import { drawChart, numbersOf } from '../drawChart.testing';

// In the last case, 7 data give the root of 11.9, rounded up to 4 columns, and so 2 rows.
test.each([
  ['as many columns as it is told', 168, 24, 24, 7],
  ['no more columns than data', 3, 10, 3, 1],
  ['wider than high when it is told nothing', 7, undefined, 4, 2],
])('%s', (_, count, columns, across, down) => {
  const { marks } = drawChart({
    kind: 'heatmap',
    values: Array(count).fill(1),
    ...(columns && { matrix: { columns } }),
  });
  const places = numbersOf(marks, 'x', 'y');
  expect(new Set(places.map(([x]) => x)).size).toBe(across);
  expect(new Set(places.map(([, y]) => y)).size).toBe(down);
});

test('the larger the value, the stronger the cell; a gap has none', () => {
  const { marks } = drawChart({ kind: 'heatmap', values: [100, 50, null, -30] });
  // The strongest is 100, so 50 gives 0.14 + 0.43; a negative value stays at the weakest 0.14
  // instead of vanishing.
  expect(numbersOf(marks, 'fill-opacity').flat()).toEqual([1, 0.6, 0.1]);
});

test('the hours of a day are named as far as they have room', () => {
  const hours = Array.from({ length: 24 }, (_, hour) => `${hour}`);
  const { find } = drawChart({
    kind: 'heatmap',
    values: Array(168).fill(1),
    matrix: { columns: 24, columnLabels: hours, rowLabels: ['Пн', 'Вт'] },
  });
  const names = find('[data-pelmora-matrix-column]').map((text) => text.textContent);
  expect(names.slice(0, 3)).toEqual(['0', '2', '4']);
});
