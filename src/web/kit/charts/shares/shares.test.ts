/*
 * Draws charts from small value lists through `drawChart` and checks the geometry of the resulting
 * marks: funnel, donut, waffle, circle pack and marimekko. Expected numbers are coordinates in the
 * drawing, so a change of margins or gaps shows up here even when the proportions still hold.
 * Zero, negative and null values are mixed in to pin down which kinds skip them and which still
 * draw them.
 */
import { drawChart, numbersOf } from '../drawChart.testing';

/**
 * Takes the numbers of a path in the order they are written, arc radii and flags included, so
 * callers pick them by position. Rounding hides fractions of a unit.
 */
const pathNumbers = (path: Element) =>
  Array.from(path.getAttribute('d')?.matchAll(/-?[\d.]+/g) ?? [], ([text]) =>
    Math.round(Number(text)),
  );

test('each step of a funnel narrows to the next one', () => {
  const { marks } = drawChart({ kind: 'funnel', values: [100, 50, 0, 25] });
  const widths = marks.map((step) => {
    // The first eight numbers are the corners as x, y pairs; the holes skip each y.
    const [upperLeft = 0, , upperRight = 0, , lowerRight = 0, , lowerLeft = 0] = pathNumbers(step);
    return [upperRight - upperLeft, lowerRight - lowerLeft];
  });
  // A step's lower edge is as wide as the next datum's upper edge: 386 goes to 193 for 100 and 50,
  // and the second step closes to 0. The zero itself has no mark, hence three rows for four
  // values.
  expect(widths).toEqual([
    [386, 193],
    [193, 0],
    [96, 82],
  ]);
});

test('a donut runs clockwise from the top, and a whole one is closed', () => {
  const { marks, count } = drawChart({ kind: 'donut', values: [50, -1, 25, 25] });
  expect(count).toBe(3);
  // Center 199 109, outer radius 65: the first half ends at the bottom, the next quarter on the left.
  expect(marks.map((slice) => pathNumbers(slice).slice(0, 2))).toEqual([
    [199, 44],
    [199, 174],
    [134, 109],
  ]);
  // SVG drops an arc that ends exactly where it starts, so a single full share is the special
  // case. The pattern wants a large arc in one direction and a large one back.
  const [whole] = drawChart({ kind: 'donut', values: [7] }).marks;
  expect(whole?.getAttribute('d')).toMatch(/ 0 1 1 .* 0 1 0 /);
  expect(drawChart({ kind: 'donut', values: [0, -4] }).count).toBe(0);
});

test.each([
  ['standard', 8],
  ['detail', 12],
] as const)('the list beside a %s donut names %i shares', (size, length) => {
  const { find, count } = drawChart({
    kind: 'donut',
    size,
    showValues: true,
    values: Array(20).fill(5),
  });
  // All twenty slices are drawn, whatever the list has room for.
  expect(count).toBe(20);
  const shares = find('[data-pelmora-donut-share]');
  expect(shares.map((text) => text.textContent)).toEqual(Array(length).fill('5%'));
  const [first = 0, second = 0] = numbersOf(shares, 'y').flat();
  expect(second - first).toBeGreaterThan(12);
});

test.each([
  ['as many cells as percents', [50, 30, 20], [50, 30, 20]],
  ['what is left over goes to the last one', [1, 1, 1], [33, 33, 34]],
  ['which is one that has a share', [1, 1, 1, 0, null], [33, 33, 34, 0, 0]],
  ['shares of millions', [0.2, 0.1, 0.1], [50, 25, 25]],
])('a waffle has %s', (_, values, cells) => {
  const { marks, count } = drawChart({ kind: 'waffle', values });
  expect(count).toBe(100);
  const owners = marks.map((cell) => Number(cell.getAttribute('data-pelmora-index')));
  // Three equal values round to 33 cells each, and the hundredth cell goes to the last owner,
  // making 34.
  expect(cells.map((_, index) => owners.filter((owner) => owner === index).length)).toEqual(cells);
  // From the bottom row up.
  expect(owners).toEqual([...owners].sort((a, b) => a - b));
  // SVG's y grows downwards, so the first cell must have the larger one.
  const [bottom = 0, top = 0] = numbersOf(
    [marks[0], marks[99]].flatMap((cell) => cell ?? []),
    'y',
  ).flat();
  expect(bottom).toBeGreaterThan(top);
});

test('a waffle of nothing is no waffle of its last datum', () => {
  expect(drawChart({ kind: 'waffle', values: [0, null, -5] }).marks).toEqual([]);
});

test('the area of a bubble follows its value, and the smallest can still be touched', () => {
  const { marks } = drawChart({ kind: 'circle-pack', values: [100, 25, 0] });
  const [large = 0, small = 0, none] = numbersOf(marks, 'r').flat();
  // Four times the value is twice the radius, since the area grows with its square.
  expect(large / small).toBeCloseTo(2, 1);
  expect(none).toBe(7);
});

test('many bubbles keep clear of each other', () => {
  const { marks } = drawChart({ kind: 'circle-pack', values: Array(60).fill(5) });
  const [first = [], ...others] = numbersOf(marks, 'cx', 'cy', 'r');
  const [x = 0, y = 0, r = 0] = first;
  // All radii are equal here, so centres further apart than two of them mean a gap.
  const nearest = Math.min(...others.map(([cx = 0, cy = 0]) => Math.hypot(cx - x, cy - y)));
  expect(nearest).toBeGreaterThan(2 * r);
});

test('the columns of a marimekko are as wide as their totals, the tiles as high as their shares', () => {
  const { marks } = drawChart({
    kind: 'marimekko',
    series: ['a', 'b'].map((id) => ({ id, field: id, label: id })),
    data: [
      { key: '1', label: '1', values: { a: 30, b: 30 } },
      { key: '2', label: '2', values: { a: 20, b: null } },
    ],
  });
  // Totals of 60 and 20 split the width 3 to 1: 289.5 and 96.5, each less a gap of 2. The null
  // gets no tile, so the other value fills its column's whole height.
  expect(numbersOf(marks, 'x', 'y', 'width', 'height')).toEqual([
    [7, 109, 287.5, 77],
    [7, 32, 287.5, 77],
    [296.5, 32, 94.5, 154],
  ]);
});
