import { dateFromKey } from '@/lib/calendar/dayKey';
import { getReferenceDay } from '@/lib/calendar/referenceDay';
import { fmtDayMonthFull, fmtDayMonthShort } from './dates';

/** Days by their keys, as periods are named by them: the year only when it is not the present one. */

const RANGE_DASH = ' – ';

/** "5 янв", "Jan 5, 2024". */
export function fmtDay(dayKey: string): string {
  return fmtDayMonthShort(...dateParts(dayKey));
}

/** "5 января", "January 5, 2024". */
export function fmtDayFull(dayKey: string): string {
  return fmtDayMonthFull(...dateParts(dayKey));
}

export function fmtDays(startKey: string, endKey: string): string {
  return [fmtDay(startKey), fmtDay(endKey)].filter(Boolean).join(RANGE_DASH);
}

/** The same for a week in a short place: no year at all if one of its days is in the present one. */
export function fmtWeekShort({ startKey, endKey }: { startKey: string; endKey: string }): string {
  const days = [dateParts(startKey), dateParts(endKey)];
  if (days.every(([, , year]) => year)) return fmtDays(startKey, endKey);
  return days.map(([day, month]) => fmtDayMonthShort(day, month)).join(RANGE_DASH);
}

/** A range of one day is that day in full. */
export function fmtRangeDates({ startKey, endKey }: { startKey: string; endKey: string }): string {
  return startKey === endKey ? fmtDayFull(startKey) : fmtDays(startKey, endKey);
}

function dateParts(dayKey: string): [day: number, month: number, year: number | undefined] {
  const date = dateFromKey(dayKey);
  const year = date.getFullYear();
  return [date.getDate(), date.getMonth(), year === getReferenceDay().y ? undefined : year];
}
