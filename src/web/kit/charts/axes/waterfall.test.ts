/*
 * Checks the running totals behind a waterfall, then the drawn bars, labels and axis. The first
 * data set mixes sums, changes, a missing role and a missing value; the second crowds 60 steps
 * into one chart.
 */
import { drawChart, numbersOf } from '../drawChart.testing';
import { stepsOf } from './waterfallSteps';

type Role = 'start' | 'delta' | 'total' | undefined;

const steps: [Role, number | null][] = [
  ['start', 100],
  [undefined, -30],
  ['delta', null],
  ['delta', 20],
  ['total', 95],
  ['delta', 5],
];
const data = steps.map(([role, value], index) => ({
  key: `d${index}`,
  label: `Шаг ${index}`,
  values: { value },
  ...(role && { role }),
}));

// A datum without a role counts as a change, and the null is skipped without breaking the chain,
// so index 3 goes on from 70. The total stands at its own 95, not at the 90 reached before it, and
// the next step starts from there.
test('each step begins where the one before it ended, and a sum begins at zero', () => {
  expect(
    stepsOf(
      data,
      steps.map(([, value]) => value),
    ).map(({ index, from, to }) => [index, from, to]),
  ).toEqual([
    [0, 0, 100],
    [1, 100, 70],
    [3, 70, 90],
    [4, 0, 95],
    [5, 95, 100],
  ]);
});

test('values and names never lie on each other', () => {
  const { marks, find, count } = drawChart({ kind: 'waterfall', data, showValues: true });
  expect(count).toBe(5);
  expect(numbersOf(marks, 'y', 'height').slice(0, 2)).toEqual([
    [32, 154],
    [32, 46.2],
  ]);
  expect(find('[data-pelmora-value-label]').map((text) => text.textContent)).toHaveLength(5);
  const crowd = Array.from({ length: 60 }, (_, index) => ({
    key: `d${index}`,
    label: 'Длинное название',
    values: { value: 1_000_000 },
  }));
  const crowded = drawChart({ kind: 'waterfall', data: crowd, showValues: true });
  expect(crowded.count).toBe(60);
  for (const name of ['value-label', 'waterfall-label']) {
    const places = numbersOf(crowded.find(`[data-pelmora-${name}]`), 'y', 'x');
    // Labels may share an x range on different lines, so distances are compared among those on the
    // first label's line. Requiring more than two of them keeps the loop below from passing with
    // nothing to compare.
    const upper = places.filter(([y]) => y === places[0]?.[0]).map(([, x = 0]) => x);
    expect(upper.length).toBeGreaterThan(2);
    upper.slice(1).forEach((x, index) => expect(x - (upper[index] ?? 0)).toBeGreaterThan(40));
  }
});

test('with no data the axis still says what it would measure', () => {
  const { find, count } = drawChart({ kind: 'waterfall', data: [] });
  expect(count).toBe(0);
  expect(find('[data-pelmora-waterfall-axis-label]').map((text) => text.textContent)).toEqual([
    '0',
    '0,5',
    '1',
  ]);
});
