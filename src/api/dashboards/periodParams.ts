/*
 * Turns a calendar selection, whose months count from 0, into ISO dates, whose months count from
 * 1. `widgetsQueryParams` does so for the selection's own period, and `widgetPreviewParams` starts
 * from its result to fit another period type around the same date.
 */
import type { PeriodSelection } from '@/lib/calendar/periodSelection';
import { twoDigits } from '@/lib/calendar/twoDigits';
import type { PeriodKind, PeriodParams } from './period';

/** A period's query parameters. */
export function widgetsQueryParams(selection: PeriodSelection): PeriodParams {
  switch (selection.period) {
    case 'day':
      return { period: 'day', target_date: dayKeyToIso(selection.dayKey) };
    case 'week':
      return { period: 'week', target_date: dayKeyToIso(selection.anyDayKeyInWeek) };
    case 'month':
      return { period: 'month', target_date: lastOfMonth(selection.year, selection.month + 1) };
    case 'custom':
      return {
        period: 'custom',
        date_start: dayKeyToIso(selection.startKey),
        date_end: dayKeyToIso(selection.endKey),
      };
  }
}

/** The parameters for a single widget whose period type may differ from the selected one. */
export function widgetPreviewParams(
  selection: PeriodSelection,
  periodType: PeriodKind,
): PeriodParams {
  const params = widgetsQueryParams(selection);
  // Returning here keeps a custom range as it was chosen; the code below would replace it with a
  // whole month.
  if (periodType === params.period) return params;
  // A custom selection has no `target_date`, so its last day stands for it.
  const date = params.target_date ?? params.date_end ?? '';
  if (periodType === 'day' || periodType === 'week') {
    return { period: periodType, target_date: date };
  }
  // This date is already ISO, so nothing is added to the month, unlike in `dayKeyToIso`.
  const [year = 0, month = 0] = date.split('-').map(Number);
  const last = lastOfMonth(year, month);
  if (periodType === 'month') return { period: 'month', target_date: last };
  return { period: 'custom', date_start: isoDate(year, month, 1), date_end: last };
}

export function dayKeyToIso(dayKey: string): string {
  const [year = 0, month = 0, day = 0] = dayKey.split('-').map(Number);
  return isoDate(year, month + 1, day);
}

/** Months count from 1 here and below. */
function lastOfMonth(year: number, month: number): string {
  // `Date.UTC` counts months from 0, and day 0 is the day before the 1st. So (2024, 2) asks for
  // day 0 of March and gives 29. Building and reading the date in UTC keeps the local time zone
  // from shifting the day.
  return isoDate(year, month, new Date(Date.UTC(year, month, 0)).getUTCDate());
}

function isoDate(year: number, month: number, day: number): string {
  return [year, twoDigits(month), twoDigits(day)].join('-');
}
