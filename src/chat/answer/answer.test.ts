/*
 * Pins the number, method and geometry helpers that answers and charts are drawn from. `points`
 * builds unlabelled chart points, and the tables call each helper directly, so nothing is
 * rendered. The geometry cases fix exact positions, so a change to `PLOT` or to the scale shows up
 * here.
 */
import { barSpans, chartGeometry, drawnKind } from '../chart/chartGeometry';
import { humanMethod } from './humanMethod';
import { metricValue } from './metricValue';

const points = (...values: number[]) => values.map((value) => ({ label: '', value }));

// The third row scales twice to -999.99, still past the 999.95 limit, so it scales again and
// rounds to -1. In the last, precision -3 is clamped to 0.
test.each([
  [{ value: 1234.567, precision: 1 }, 'en', false, '1,234.6'],
  [{ value: 2_500_000, unit: '₸' }, 'en', true, '2.5M ₸'],
  [{ value: -999_990_000 }, 'ru', true, '-1 млрд'],
  [{ value: 12_345.5, precision: -3 }, 'ky', false, '12 346'],
] as const)('%j in %s', (metric, locale, compact, text) => {
  expect(metricValue(metric, locale, compact).replaceAll('\u00A0', ' ')).toBe(text);
});

test.each([
  ['sum(revenue) / count(orders)', false],
  ['SELECT 1\nFROM checks', false],
  ['Taken of order_total', false],
  [' ', false],
  ['Выручка, делённая на число чеков', true],
])('the method %j is prose: %s', (method, shown) => {
  expect(humanMethod(method) !== null).toBe(shown);
});

test.each([
  [[1, 2, 3, 4, 5, 0], 'donut'],
  [[1, 2, 3, 4, 5, 6, 7], 'bar'],
  [[5, -1], 'bar'],
  [[0, 0], 'bar'],
])('a donut of %j is drawn as a %s', (values, kind) => {
  expect(drawnKind({ kind: 'donut', points: points(...values) })).toBe(kind);
});

// For [1, 2] the span is 2, so 1 sits at 154 - 142 / 2 = 83.
test.each([
  [[1, 2], 154, [83, 12]],
  [[-1, -2], 12, [83, 154]],
  [[0], 154, [154]],
])('a plot of %j has its zero at %d', (values, zero, ys) => {
  expect(chartGeometry(points(...values))).toMatchObject({ zero, points: ys.map((y) => ({ y })) });
});

test('a negative bar reaches left from the middle', () => {
  expect(barSpans(points(-10, 20)).bars).toMatchObject([
    { left: 25, width: 25 },
    { left: 50, width: 50 },
  ]);
});
