/*
 * Draws streams, ridgelines and horizons through `drawChart` and checks band outlines, bar sizes,
 * dot places and mark counts. The expected numbers depend on its default size of 398 by 220, which
 * gives a plot from 6 to 392 across and from 32 to 186 down.
 */
import { drawChart, numbersOf } from '../drawChart.testing';

const series = ['a', 'b'].map((id) => ({ id, field: id, label: id }));
const data = (...values: Record<string, number | null>[]) =>
  values.map((figures, index) => ({ key: `d${index}`, label: `${9 + index}:00`, values: figures }));

const bands = (paths: readonly Element[]) => paths.map((path) => path.getAttribute('d'));

test('the bands of a stream lie on each other around its middle line', () => {
  const { find, marks } = drawChart({
    kind: 'stream',
    series,
    data: data({ a: 30, b: 10 }, { a: 10, b: null }),
  });
  // 40 fill the plot from 32 to 186; 10 take a quarter of it.
  expect(bands(find('path'))).toEqual([
    'M6.00 70.50 L392.00 89.75 L392.00 128.25 L6.00 186.00 Z',
    'M6.00 32.00 L392.00 89.75 L392.00 89.75 L6.00 70.50 Z',
  ]);
  // Dots come series by series, in the middle of their band: the 30 of `a` span -20 to 10, so its
  // dot is at -5, or 128.25 down. The null of `b` still gets one, on the edge of `a`.
  expect(numbersOf(marks, 'cy').flat()).toEqual([128.3, 109, 51.3, 89.8]);
});

test.each(['stream', 'ridgeline'] as const)('a %s of one datum can be seen', (kind) => {
  const { find } = drawChart({ kind, values: [5] });
  expect(bands(find('path'))[0]).toMatch(/^M6\.00 .* L392\.00 /);
});

test('a horizon shows losses by their size, in the colour of losses', () => {
  const { marks } = drawChart({ kind: 'horizon', series, data: data({ a: 10, b: 1 }, { a: -5 }) });
  expect(marks.map((bar) => /--[\w-]+/.exec(bar.getAttribute('fill') ?? '')?.[0])).toEqual([
    '--pelmora-chart-1',
    '--bad',
    '--pelmora-chart-2',
  ]);
  // The two rows are 77 high and have scales of their own, so the 1 of `b` fills its row like the
  // 10 of `a`, while -5 fills half.
  expect(numbersOf(marks, 'y', 'height')).toEqual([
    [32, 77],
    [70.5, 38.5],
    [109, 77],
  ]);
});

test('a ridge returns to its bottom at a gap, and one without values has no marks', () => {
  const { find, count } = drawChart({
    kind: 'ridgeline',
    series,
    data: data({ a: 10 }, { a: 10 }, { a: null }, { a: 10 }, { a: 10 }),
  });
  expect(count).toBe(4);
  const [ridge, none] = bands(find('path'));
  expect(ridge?.match(/L102\.50 101\.3 L295\.50 101\.3/)).not.toBeNull();
  expect(none).toBe('');
});
