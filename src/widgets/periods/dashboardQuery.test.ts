/*
 * Checks that a period choice survives the trip through a query, and how choices and labels behave
 * once the day changes. Each choice becomes a token and a label, and the token alone must lead
 * back to the selection that the choice gives directly. The clock is mocked, so the expected dates
 * hold on whatever day the tests run.
 */
import { DEFAULT_RANGE_CHOICE } from '@/dashboards/rangeChoice';
import { setLocale } from '@/i18n/locale';
import { todayParts } from '@/lib/calendar/dayKey';
import { weekAgo } from '@/lib/calendar/periods';
import type { PeriodSelection } from '@/lib/calendar/periodSelection';
import {
  dashboardQueryToSelection,
  periodQuery,
  rangeDashboardQuery,
  type DashboardQuery,
} from './dashboardQuery';
import { choiceOnNewDay, firstChoice, periodSelection, type PeriodChoice } from './periodChoice';

// The client was started on 5 August 2026 and is still open in the next week.
jest.mock('@/lib/calendar/dayKey', () => ({
  ...jest.requireActual<object>('@/lib/calendar/dayKey'),
  todayParts: jest.fn(() => ({ y: 2026, m: 7, d: 5 })),
}));

/**
 * Months count from 0, here and in day keys, so 7 is August and "2026-0-31" would be January 31.
 */
const today = { y: 2026, m: 7, d: 5 };

beforeAll(() => setLocale('en'));

// Both ends of a range count: January 30 to February 2 is 4 days, and January 1 to August 5 is
// 217.
test.each<[Partial<PeriodChoice>, Partial<DashboardQuery>]>([
  [
    { tab: 'day', dayKey: '2025-0-31' },
    { token: '2025-0-31', label: 'January 31, 2025' },
  ],
  [
    { tab: 'week', week: weekAgo(3) },
    { token: 'w3', label: 'Jul 13 – Jul 19' },
  ],
  [
    { tab: 'month', month: { year: 2026, month: 2 } },
    { token: '2026-2', label: 'March 2026' },
  ],
  [
    { tab: 'custom', draft: { start: '2026-0-30', end: '2026-1-2' } },
    { token: '2026-0-30|2026-1-2', label: 'Jan 30 – Feb 2', days: 4 },
  ],
  [
    { tab: 'custom', draft: { start: '2026-0-5', end: '2026-0-5' } },
    { token: '2026-0-5|2026-0-5', label: 'Jan 5 – Jan 5', days: 1 },
  ],
  [
    { tab: 'custom', presetId: 'last30' },
    { token: 'last30', label: 'Last 30 days', days: 30 },
  ],
  [
    { tab: 'custom', presetId: 'ytd' },
    { token: 'ytd', label: 'Year to date', days: 217 },
  ],
  // After the first day picked from the calendar.
  [
    { tab: 'custom', presetId: null, draft: { start: '2026-0-5', end: null } },
    { token: 'last7', label: 'Last 7 days', days: 7 },
  ],
])('%j is told and read back', (changed, params) => {
  // Each row overrides only some fields; the rest come from the first choice.
  const choice = { ...firstChoice(today), ...changed };
  const query = periodQuery(choice, today);
  expect(query).toEqual({ period: choice.tab, ...params });
  expect(dashboardQueryToSelection(query)).toEqual(periodSelection(choice, today));
});

// A bare "w" has no number after it and reads as 0, the present week, which ends on August 9. A
// lone "7" has no second part, so the year comes from the reference day.
test.each<[Parameters<typeof dashboardQueryToSelection>[0], PeriodSelection]>([
  [
    { period: 'week', token: 'w' },
    { period: 'week', anyDayKeyInWeek: '2026-7-9' },
  ],
  [
    { period: 'month', token: '7' },
    { period: 'month', year: 2026, month: 7 },
  ],
])('an older query: %j', (query, selection) => {
  expect(dashboardQueryToSelection(query)).toEqual(selection);
});

test('after midnight a range dashboard names the day that is closing by its date', () => {
  const label = () => rangeDashboardQuery(DEFAULT_RANGE_CHOICE, today).label;
  expect(label()).toBe('Today');
  // Replaces the mocked day for one call only, while `today` stays August 5.
  jest.mocked(todayParts).mockReturnValueOnce({ ...today, d: 6 });
  expect(label()).toBe('August 5');
});

// The picked week is found again by its start day, so its dates stay and its id goes from "w3" to
// "w4".
test.each<[string, Partial<PeriodChoice>, Partial<PeriodChoice>]>([
  ['what was current moves on', {}, {}],
  ['a picked day stays', { dayKey: '2026-7-1' }, { dayKey: '2026-7-1' }],
  ['a picked week is one week older', { week: weekAgo(3) }, { week: { ...weekAgo(3), id: 'w4' } }],
  [
    'a picked month stays',
    { month: { year: 2026, month: 5 } },
    { month: { year: 2026, month: 5 } },
  ],
])('on a new day %s', (_, picked, kept) => {
  // A Monday in the same month: the current day and week both move on, but the month stays August.
  const monday = { y: 2026, m: 7, d: 10 };
  const next = choiceOnNewDay({ ...firstChoice(today), ...picked }, today, monday);
  expect(next).toEqual({ ...firstChoice(monday), ...kept });
});
