/*
 * Checks the edges of weeks, months and custom ranges, with the reference day passed in so that
 * the real date plays no part.
 */
import { customPeriodSelection, periodMonths, weekAgo } from './periods';

const NOTHING = { start: null, end: null };

// A Sunday ends its own week, so week 0 ends that day. On a Monday, week 1 ends one day back: 0 -
// 6 + 7 = 1.
test.each([
  ['on a Sunday', { y: 2026, m: 7, d: 2 }, 0, '2026-6-27', '2026-7-2'],
  ['on a Monday, over the turn of a year', { y: 2026, m: 0, d: 5 }, 1, '2025-11-29', '2026-0-4'],
])('a week seen %s', (_, today, weeks, startKey, endKey) => {
  expect(weekAgo(weeks, today)).toEqual({ id: `w${weeks}`, startKey, endKey });
});

test('January offers the December before it', () => {
  expect(periodMonths({ y: 2026, m: 0, d: 31 })).toEqual([
    { year: 2026, month: 0 },
    { year: 2025, month: 11 },
  ]);
});

// Half a range counts as none, and a null preset falls back to the first, `last7`. The quarter
// starts 89 days before 30 March, on 31 December.
test.each([
  ['a preset', NOTHING, 'last7', '2026-2-24', '2026-2-30'],
  ['half a range', { start: '2026-2-1', end: null }, null, '2026-2-24', '2026-2-30'],
  ['a whole range', { start: '2026-2-1', end: '2026-2-2' }, 'ytd', '2026-2-1', '2026-2-2'],
  ['the quarter', NOTHING, 'quarter', '2025-11-31', '2026-2-30'],
  ['the year to date', NOTHING, 'ytd', '2026-0-1', '2026-2-30'],
])('%s over a change of the clocks', (_, draft, preset, startKey, endKey) => {
  // Clocks went forward on 29 March 2026 where this is run under TZ=Europe/Berlin.
  expect(customPeriodSelection(draft, preset, { y: 2026, m: 2, d: 30 })).toEqual({
    period: 'custom',
    startKey,
    endKey,
  });
});
