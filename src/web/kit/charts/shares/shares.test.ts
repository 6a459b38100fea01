import { drawChart, numbersOf } from '../drawChart.testing';

const pathNumbers = (path: Element) =>
  Array.from(path.getAttribute('d')?.matchAll(/-?[\d.]+/g) ?? [], ([text]) =>
    Math.round(Number(text)),
  );

test('each step of a funnel narrows to the next one', () => {
  const { marks } = drawChart({ kind: 'funnel', values: [100, 50, 0, 25] });
  const widths = marks.map((step) => {
    const [upperLeft = 0, , upperRight = 0, , lowerRight = 0, , lowerLeft = 0] = pathNumbers(step);
    return [upperRight - upperLeft, lowerRight - lowerLeft];
  });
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
  expect(count).toBe(20);
  const shares = find('[data-pelmora-donut-share]');
  expect(shares.map((text) => text.textContent)).toEqual(Array(length).fill('5%'));
  const [first = 0, second = 0] = numbersOf(shares, 'y').flat();
  expect(second - first).toBeGreaterThan(12);
});
