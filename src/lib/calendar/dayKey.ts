import { calendarDate, serviceDate } from './serviceClock';

/** A day of the device's calendar; months count from 0. */
export type DayParts = { y: number; m: number; d: number };

const DAY_MS = 86_400_000;

/** A day's key, without leading zeros: 31 January 2025 is "2025-0-31". Equal keys are the same day. */
export function dayKey(year: number, month: number, day: number): string {
  return `${year}-${month}-${day}`;
}

export function keyFromDate(date: Date): string {
  return dayKey(date.getFullYear(), date.getMonth(), date.getDate());
}

/** Local midnight at the start of the day. */
export function dateFromKey(key: string): Date {
  const [year, month, day] = numbersOf(key);
  return new Date(year, month, day);
}

/** Local midnight of "2026-03-05"; an invalid date for what isn't one. */
export function dateFromIso(iso: string): Date {
  const [year = NaN, month = NaN, day = NaN] = iso
    .split('-')
    .map((part) => Number.parseInt(part, 10));
  return new Date(year, month - 1, day);
}

export const isoToDayKey = (iso: string) => keyFromDate(dateFromIso(iso));

/** A number that sorts days as the calendar does. The difference of two is no count of days. */
export function dayKeyOrd(key: string): number {
  const [year, month, day] = numbersOf(key);
  return year * 10_000 + month * 100 + day;
}

/** The index in a Monday-first week, 0 to 6. */
export function weekdayIndex(date: Date): number {
  return (date.getDay() + 6) % 7;
}

/** The first moment of the Sunday that ends the date's week. */
export function weekEnd(date = calendarDate()): Date {
  return new Date(date.getFullYear(), date.getMonth(), date.getDate() + 6 - weekdayIndex(date));
}

export function weekEndAnchor(date = calendarDate()): DayParts {
  return partsOf(weekEnd(date));
}

export function todayParts(): DayParts {
  return partsOf(calendarDate());
}

/**
 * The keys of the day, week and month that contain the date.
 *
 * @public Each period asks for its own.
 */
export function currentPeriodAnchors(date = calendarDate()) {
  const day = partsOf(date);
  return { day, weekEnd: weekEndAnchor(date), month: { y: day.y, m: day.m } };
}

/** Calendar days from a date to now; yesterday is 1, however late it was. */
export function calendarDaysAgo(date: Date, now = serviceDate()): number {
  // Rounded: a day on which the clocks change has 23 or 25 hours.
  return Math.round((startOfDay(now).getTime() - startOfDay(date).getTime()) / DAY_MS);
}

export function startOfDay(date: Date): Date {
  return new Date(date.getFullYear(), date.getMonth(), date.getDate());
}

function partsOf(date: Date): DayParts {
  return { y: date.getFullYear(), m: date.getMonth(), d: date.getDate() };
}

function numbersOf(key: string): [year: number, month: number, day: number] {
  const [year = NaN, month = NaN, day = NaN] = key.split('-').map(Number);
  return [year, month, day];
}
