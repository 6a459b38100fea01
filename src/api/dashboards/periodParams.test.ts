/*
 * Checks which dates a widget's request carries when its period type equals the selected one and
 * when it differs.
 */
import type { PeriodSelection } from '@/lib/calendar/periodSelection';
import type { PeriodKind } from './period';
import { widgetPreviewParams } from './periodParams';

/**
 * Day keys count months from 0, so '2026-0-5' is 5 January 2026.
 */
const day: PeriodSelection = { period: 'day', dayKey: '2026-0-5' };
const week: PeriodSelection = { period: 'week', anyDayKeyInWeek: '2026-2-1' };
/**
 * Months count from 0 here too, so 1 is February.
 */
const february: PeriodSelection = { period: 'month', year: 2024, month: 1 };
/**
 * From 30 December 2025 to 3 February 2026.
 */
const range: PeriodSelection = { period: 'custom', startKey: '2025-11-30', endKey: '2026-1-3' };

// The first four rows keep the selection's own period. The last three convert it, and a range is
// then represented by its last day.
test.each<[string, PeriodSelection, PeriodKind, object]>([
  ['a day', day, 'day', { target_date: '2026-01-05' }],
  ['a week by the day chosen in it', week, 'week', { target_date: '2026-03-01' }],
  ['the February of a leap year', february, 'month', { target_date: '2024-02-29' }],
  ['a range', range, 'custom', { date_start: '2025-12-30', date_end: '2026-02-03' }],
  ['the month around a day', day, 'month', { target_date: '2026-01-31' }],
  ['a range around a day', day, 'custom', { date_start: '2026-01-01', date_end: '2026-01-31' }],
  ['the last day of a range', range, 'day', { target_date: '2026-02-03' }],
])('%s', (_, selection, period, dates) => {
  expect(widgetPreviewParams(selection, period)).toEqual({ period, ...dates });
});
