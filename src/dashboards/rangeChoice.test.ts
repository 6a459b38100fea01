/*
 * Checks the preset date ranges against fixed days, mostly at the edges of weeks, months and
 * years, and then the picking of a custom range day by day.
 */
import { nextRangePick, rangePresetKeys, type RangePresetId } from './rangeChoice';

// Months count from 0 and keys are not padded, so '2026-2-2' is 2 March. In the third row today is
// Thursday 2 April: its Monday is day 2 - 3 = -1 of April, which `Date` turns into 30 March.
test.each<[string, [number, number, number], RangePresetId, string, string]>([
  ['a Monday is a week of its own', [2026, 2, 2], 'this_week', '2026-2-2', '2026-2-2'],
  ['a Sunday ends its week', [2026, 2, 8], 'this_week', '2026-2-2', '2026-2-8'],
  ['a week that began last month', [2026, 3, 2], 'this_week', '2026-2-30', '2026-3-2'],
  ['the week before, across the year', [2026, 0, 1], 'last_week', '2025-11-22', '2025-11-28'],
  ['the day before the first', [2026, 2, 1], 'yesterday', '2026-1-28', '2026-1-28'],
  ['the first day of a month', [2026, 2, 1], 'this_month', '2026-2-1', '2026-2-1'],
  ['December from January', [2026, 0, 1], 'last_month', '2025-11-1', '2025-11-31'],
  ['February of a leap year', [2028, 2, 31], 'last_month', '2028-1-1', '2028-1-29'],
])('%s', (_, [y, m, d], preset, startKey, endKey) => {
  expect(rangePresetKeys(preset, { y, m, d })).toEqual({ startKey, endKey });
});

test('two days make a range in either order, a third begins another', () => {
  // The later day is picked first, so the second pick has to swap the two.
  const first = nextRangePick({ start: null, end: null }, '2026-3-2');
  const range = nextRangePick(first, '2026-2-30');
  expect(range).toEqual({ start: '2026-2-30', end: '2026-3-2' });
  expect(nextRangePick(range, '2026-3-5')).toEqual({ start: '2026-3-5', end: null });
});
