/*
 * Converts a period between the shapes the share pages need: the selection itself, its first and
 * last day, the ISO range for the API and the text on screen. selectionDays is the base for the
 * range and for the labels of weeks and custom periods. The other helpers give the period page its
 * starting choices and handle picks in a range.
 */
import type { PeriodKind } from '@/api/dashboards/period';
import { dayKeyToIso } from '@/api/dashboards/periodParams';
import { nextRangePick } from '@/dashboards/rangeChoice';
import { fmtMonthYear } from '@/i18n/dates';
import { fmtDayFull, fmtDays } from '@/i18n/periodDates';
import { t } from '@/i18n/translate';
import { dateFromKey, dayKey, keyFromDate, isoToDayKey } from '@/lib/calendar/dayKey';
import { customPeriodSelection, weekAgo, type PeriodMonth } from '@/lib/calendar/periods';
import type { CustomPeriod, PeriodSelection } from '@/lib/calendar/periodSelection';
import { getReferenceDay } from '@/lib/calendar/referenceDay';

/** The first and the last day, as day keys. */
export function selectionDays(selection: PeriodSelection): { startKey: string; endKey: string } {
  switch (selection.period) {
    case 'day':
      return { startKey: selection.dayKey, endKey: selection.dayKey };
    case 'week': {
      // Zero weeks back from the stored day, so the result follows the selection and not today's
      // date.
      const day = dateFromKey(selection.anyDayKeyInWeek);
      return weekAgo(0, { y: day.getFullYear(), m: day.getMonth(), d: day.getDate() });
    }
    // Months count from zero, and day 0 of the next month is the last day of this one: year 2024
    // with month 1 ends on `new Date(2024, 2, 0)`, 29 February.
    case 'month': {
      const { year, month } = selection;
      return {
        startKey: dayKey(year, month, 1),
        endKey: keyFromDate(new Date(year, month + 1, 0)),
      };
    }
    case 'custom':
      return selection;
  }
}

export function selectionIsoRange(selection: PeriodSelection) {
  const { startKey, endKey } = selectionDays(selection);
  return { start: dayKeyToIso(startKey), end: dayKeyToIso(endKey) };
}

export function selectionFromDates(
  period: PeriodKind,
  isoStart: string,
  isoEnd: string,
): PeriodSelection {
  // One date is enough for three of the kinds: a day and a month are read from the start, a week
  // from its end, since any of its days identifies it.
  const [startKey, endKey] = [isoToDayKey(isoStart), isoToDayKey(isoEnd)];
  if (period === 'day') return { period, dayKey: startKey };
  if (period === 'week') return { period, anyDayKeyInWeek: endKey };
  return period === 'month' ? { period, ...monthOf(startKey) } : { period, startKey, endKey };
}

export function labelForSelection(selection: PeriodSelection): string {
  if (selection.period === 'day') return fmtDayFull(selection.dayKey);
  if (selection.period === 'month') return fmtMonthYear(selection.month, selection.year);
  const { startKey, endKey } = selectionDays(selection);
  return fmtDays(startKey, endKey);
}

/** "Week · Jan 6 – Jan 12" */
export function periodLine(
  selection: PeriodSelection,
  label = labelForSelection(selection),
): string {
  // An empty label is dropped together with its separator. The default label steps in only for
  // undefined.
  return [t(`period.${selection.period}`), label].filter(Boolean).join(' · ');
}

/** What the period page offers first for a kind: today, this week, this month, the last seven days. */
export function currentPeriod(period: PeriodKind): PeriodSelection {
  const { y, m, d } = getReferenceDay();
  if (period === 'day') return { period, dayKey: dayKey(y, m, d) };
  if (period === 'week') return { period, anyDayKeyInWeek: dayKey(y, m, d) };
  if (period === 'month') return { period, year: y, month: m };
  return customPeriodSelection({ start: null, end: null }, 'last7');
}

/** A pick extends a range of one day, and starts over on a longer one. */
export function pickRangeDay({ startKey, endKey }: CustomPeriod, day: string): CustomPeriod {
  // A range of one day is passed as still open, without an end, so that the next pick can close
  // it.
  const { start, end } = nextRangePick(
    { start: startKey, end: startKey === endKey ? null : endKey },
    day,
  );
  // A missing end becomes the picked day, so the first tap of a new range already gives a complete
  // selection.
  return { period: 'custom', startKey: start ?? day, endKey: end ?? day };
}

export function monthOf(key: string): PeriodMonth {
  const date = dateFromKey(key);
  return { year: date.getFullYear(), month: date.getMonth() };
}
