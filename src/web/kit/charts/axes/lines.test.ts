/*
 * Checks line, area, slope and bump charts through the coordinates of their dots and the commands
 * in their paths. The plot runs from y 186 at the bottom to 32 at the top and from x 6 to 392.
 */
import { drawChart, numbersOf } from '../drawChart.testing';

const series = ['a', 'b'].map((id) => ({ id, field: id, label: id }));
const data = [
  { a: 10, b: 5, low: 0, high: 20 },
  { a: null, b: 5, low: 0, high: null },
  { a: 20, b: 10, low: 5, high: 20 },
].map((values, index) => ({ key: `d${index}`, label: `День ${index}`, values }));

test('the highest value stands at the top of the plot, the lowest at its bottom', () => {
  const { marks } = drawChart({ kind: 'line', values: [10, 30, 20] });
  expect(numbersOf(marks, 'cx', 'cy')).toEqual([
    [6, 186],
    [199, 32],
    [392, 109],
  ]);
});

// The first series has two values and the second three, hence 5 dots. A second M in the first path
// shows that the line starts anew after the null. The band skips the middle datum, which has no
// high, and joins its neighbours: highs from left to right, then lows back, with 5 of 20 at 186 -
// 38.5 = 147.5.
test('a missing value breaks its own line, and the band of expected values goes on', () => {
  const { count, find } = drawChart({
    kind: 'line',
    data,
    series,
    fields: { low: 'low', high: 'high' },
  });
  expect(count).toBe(5);
  const [first, second] = find('path[stroke]').map((path) => path.getAttribute('d') ?? '');
  expect(first?.match(/[ML]/g)).toEqual(['M', 'M']);
  expect(second?.match(/[ML]/g)).toEqual(['M', 'L', 'L']);
  expect(find('[data-pelmora-confidence-band]')[0]?.getAttribute('d')).toBe(
    'M6.00 32.00 L392.00 32.00 L392.00 147.50 L6.00 186.00 Z',
  );
});

// The fill is one path: it drops to 186 at x 102.5, runs along the bottom past the gap and rises
// again at 295.5.
test('the fill of an area returns to the bottom at a gap', () => {
  const { find } = drawChart({ kind: 'area', values: [0, 10, null, 10, 0] });
  const [gradient] = find('linearGradient');
  const fill = find(`[fill="url(#${gradient?.id})"]`)[0]?.getAttribute('d');
  expect(fill).toBe(
    'M6.00 186.00 L102.50 32.00 L102.50 186 L295.50 186 L295.50 32.00 L392.00 186.00 L392.00 186 L6.00 186 Z',
  );
});

test('each day of a month has its dot', () => {
  const month = Array.from({ length: 31 }, (_, day) => (day === 5 ? null : day));
  const { marks } = drawChart({ kind: 'line', values: month });
  expect(marks.filter((dot) => !dot.hasAttribute('opacity'))).toHaveLength(30);
});

// A bump chart turns the scale over, so 1 stands at the top.
test.each([
  ['slope', [186, 32]],
  ['bump', [32, 186]],
] as const)('%s: where the smallest value stands', (kind, heights) => {
  const { marks } = drawChart({ kind, values: [1, 2] });
  expect(numbersOf(marks, 'cy').flat()).toEqual(heights);
});
