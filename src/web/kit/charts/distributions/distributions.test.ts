/*
 * Draws violins and beeswarms and checks outlines, the thinning of labels and the places of dots,
 * down to charts of a single value.
 */
import { drawChart, numbersOf } from '../drawChart.testing';

test('a violin of one value spreads around it as far as values usually do', () => {
  const { marks, find } = drawChart({ kind: 'violin', values: [100] });
  // Takes the second number of each pair in the path. A value of 100 gives 62, 78, 100, 118 and
  // 134, so 78 lies at 186 - 16 / 72 * 154, or 152; the outline names both quartiles twice on the
  // way up.
  const heights = [...(marks[0]?.getAttribute('d')?.matchAll(/[\d.]+ ([\d.]+)/g) ?? [])].map(
    ([, height]) => Math.round(Number(height)),
  );
  // From 62 at the bottom to 134 at the top, and back on the other side.
  expect(heights.slice(0, 7)).toEqual([186, 152, 152, 105, 66, 66, 32]);
  expect(heights.slice(7)).toEqual(heights.slice(0, 6).reverse());
  expect(numbersOf(find('line'), 'y1')).toEqual([[104.7]]);
});

test('every third of twenty violins is named', () => {
  const { find } = drawChart({ kind: 'violin', width: 600, values: Array(20).fill(5) });
  const names = find('[data-pelmora-violin-label]').map((text) => text.getAttribute('aria-label'));
  expect(names).toEqual([1, 4, 7, 10, 13, 16, 19].map((index) => `Точка ${index}`));
});

test('a swarm lies between its smallest and its largest value, in lanes', () => {
  const { marks } = drawChart({ kind: 'beeswarm', values: [10, 20, null, 15] });
  // The null at index 2 leaves its lane at 109 empty, and 15 keeps the lane at 120.
  expect(numbersOf(marks, 'cx', 'cy')).toEqual([
    [6, 87],
    [392, 98],
    [199, 120],
  ]);
  expect(numbersOf(drawChart({ kind: 'beeswarm', values: [7] }).marks, 'cx')).toEqual([[199]]);
});
