/*
 * Checks the round charts through drawChart, by reading positions back from the SVG that it makes.
 * The helper `named` builds data with one field and one series for each column of numbers, and
 * `turns` converts a drawn segment into fractions of a turn, so that expectations read as shares
 * and not as coordinates.
 */
import { drawChart, numbersOf } from '../drawChart.testing';

/**
 * Columns run parallel to the labels: the second number of the first column becomes s0 of datum
 * d1.
 */
const named = (labels: string[], ...columns: (number | null)[][]) => ({
  data: labels.map((label, index) => ({
    key: `d${index}`,
    label,
    values: Object.fromEntries(columns.map((column, place) => [`s${place}`, column[index]])),
  })),
  series: columns.map((_, place) => ({ id: `s${place}`, field: `s${place}`, label: `${place}` })),
});

/** Where the outer edge of a ring's segment begins and ends, as turns clockwise from the top. */
const turns = (segment: Element, x: number, y: number) => {
  // In the path, numbers 0 and 1 are the start of the outer arc; its two radii, rotation and two
  // flags come next, so 7 and 8 are its end.
  const numbers =
    segment
      .getAttribute('d')
      ?.match(/-?[\d.]+/g)
      ?.map(Number) ?? [];
  return [numbers.slice(0, 2), numbers.slice(7, 9)].map(([px = 0, py = 0]) => {
    // With the horizontal offset first and the vertical one upwards, 0 is the top and turns grow
    // clockwise. A point straight left gives -0.25, which becomes 0.75.
    const turn = Math.atan2(px - x, y - py) / (2 * Math.PI);
    return Math.round((turn < 0 ? turn + 1 : turn) * 100) / 100;
  });
};

test.each([
  [
    'a quarter after a half',
    [50, 25, 25],
    [
      [0, 0.5],
      [0.5, 0.75],
      [0.75, 1],
    ],
  ],
  [
    'shares of millions',
    [0.2, 0.2],
    [
      [0, 0.5],
      [0.5, 1],
    ],
  ],
  [
    'a gap and a loss take no room',
    [10, null, -5, 10],
    [
      [0, 0.5],
      [0.5, 0.5],
      [0.5, 0.5],
      [0.5, 1],
    ],
  ],
])('sunburst: %s', (_, values, expected) => {
  const { marks, count } = drawChart({ kind: 'sunburst', values });
  expect(marks.map((sector) => turns(sector, 199, 114))).toEqual(expected);
  // Empty sectors are still among the marks, but only values above 0 are counted.
  expect(count).toBe(values.filter((value) => (value ?? 0) > 0).length);
});

test('a ring is full at the largest value, or at the one that the widget names', () => {
  const chart = named(['Выручка', 'Чеки'], [50, 25], [100, 100]);
  const ends = (fields?: { max: string }) =>
    drawChart({ kind: 'radial-bar', ...chart, ...(fields && { fields }) }).marks.map(
      (bar) => turns(bar, 0.28 * 398, 115)[1],
    );
  // Against the largest value, 50, the rings fill to 1 and 0.5; against the 100 in s1 they fill to
  // 0.5 and 0.25.
  expect(ends()).toEqual([1, 0.5]);
  expect(ends({ max: 's1' })).toEqual([0.5, 0.25]);
});

test('the value in the list of rings survives a long name', () => {
  const chart = named(['Кофейня на проспекте Абая', 'Кофейня на проспекте Достык'], [250, null]);
  const texts = drawChart({ kind: 'radial-bar', ...chart }).find('[data-pelmora-radial-label]');
  expect(texts.map((text) => text.textContent)).toEqual(['Абая · 250', 'Достык · 0']);
});

test('each outline of a radar reaches the rim with its own largest value, and a gap lies in the middle', () => {
  const chart = named(['Утро', 'День', 'Вечер', 'Ночь'], [10, 5, 10, null], [1_000, 500, 0, 0]);
  const { marks, count } = drawChart({ kind: 'radar', ...chart });
  expect(count).toBe(8);
  const dots = numbersOf(marks, 'cx', 'cy');
  // The middle is at 199, 116 and the radius is 74.8, so the 5 on the axis to the right lies 37.4
  // from the middle.
  expect(dots.slice(0, 4)).toEqual([
    [199, 41.2],
    [236.4, 116],
    [199, 190.8],
    [199, 116],
  ]);
  // 1,000 and 500 land where 10 and 5 do, because each series is scaled by itself.
  expect(dots.slice(4, 6)).toEqual(dots.slice(0, 2));
});

test.each([
  ['what differs after the dot', ['Зал · Пн', 'Зал · Вт'], 600, ['Пн', 'Вт']],
  ['what differs before it', ['Зал · Пн', 'Доставка · Пн'], 600, ['Зал', 'Доставка']],
  ['four at most on a phone', [...'абвгдежз'], 330, ['а', 'в', 'д', 'ж']],
])('the axes of a radar are named by %s', (_, labels, width, names) => {
  const { find } = drawChart({
    kind: 'radar',
    width,
    ...named(
      labels,
      labels.map(() => 1),
    ),
  });
  expect(find('[data-pelmora-radar-axis-label]').map((text) => text.textContent)).toEqual(names);
});
