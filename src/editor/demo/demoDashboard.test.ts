/*
 * Checks the demo dashboards: which widgets a period gives, that their HTML is repeatable and
 * complete, that the figures add up, and that local changes apply across days.
 */
import { act, renderHook } from '@testing-library/react-native';
import { DEFAULT_QUERY } from './defaultQuery';
import { buildDashboardFor } from './demoDashboard';
import { weekDemo } from './figures';
import {
  orderKey,
  removeDemoWidget,
  restoreWidget,
  setOrder,
  useOrderedWidgets,
} from './localChanges';

test.each([
  ['day', undefined, 'summary hours channels ai-insights'],
  ['week', undefined, 'week summary top-dishes points'],
  ['month', undefined, 'summary month-weeks plan-fact foodcost'],
  ['custom', 1, 'summary trend points top-dishes'],
] as const)('a %s dashboard is complete, repeatable and its own', (period, days, ids) => {
  // The label carries markup on purpose: if it reached a card unescaped, the id="x" check below
  // would find it.
  const query = { ...DEFAULT_QUERY, period, days, label: '</script><b id="x">' };
  const built = buildDashboardFor(query);
  expect(built.map(({ id }) => id).join(' ')).toBe(ids);
  expect(buildDashboardFor(query)).toEqual(built);
  expect(buildDashboardFor({ ...query, org: 'Another' })[0]?.html).not.toBe(built[0]?.html);
  for (const { html } of built) {
    // Looks at the card's own markup, from the skeleton div up to the next script, so words like
    // undefined inside scripts don't count.
    const card = html.slice(html.indexOf('<div class="skel">')).split('<script')[0];
    expect(card).toContain('wtitle');
    expect(card).not.toMatch(/NaN|undefined|id="x"/);
  }
});

test('shares make 100, and the top dishes are distinct and descending', () => {
  for (let seed = 0; seed < 50; seed += 1) {
    const { points, dishes } = weekDemo(String(seed));
    expect(points.reduce((total, { share }) => total + share, 0)).toBe(100);
    expect(new Set(dishes.map(({ name }) => name)).size).toBe(5);
    expect(dishes).toEqual(dishes.toSorted((one, other) => other.revenue - one.revenue));
  }
});

test('a local order and removal hold for every day of the dashboard', async () => {
  // The key is made with the default date and the query uses the next day, so the test passes only
  // if both days share one key.
  const key = orderKey({ ...DEFAULT_QUERY, period: 'day' });
  const query = { ...DEFAULT_QUERY, period: 'day' as const, token: '2026-07-03' };
  const { result } = await renderHook(() => useOrderedWidgets(buildDashboardFor(query), query));
  const shown = () => result.current.map(({ id }) => id).join(' ');
  await act(() => {
    setOrder(key, ['channels', 'unknown']);
    removeDemoWidget(key, 'hours');
  });
  // The unknown id is ignored, and widgets missing from the order follow in their built sequence.
  expect(shown()).toBe('channels summary ai-insights');
  await act(() => restoreWidget(key, 'hours'));
  // A restored widget returns to its built place, between summary and ai-insights.
  expect(shown()).toBe('channels summary hours ai-insights');
});
