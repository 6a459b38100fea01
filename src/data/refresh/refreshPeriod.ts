/*
 * Holds the rules for refresh periods as pure functions: building presets, checking a range,
 * growing one from calendar taps, estimating the duration and choosing an error text. The current
 * day is always passed in. Calendar day keys are turned into ISO dates on the way in, so ranges
 * hold only the ISO form.
 */
import { dayKeyToIso } from '@/api/dashboards/periodParams';
import type { TextKey } from '@/i18n/dictionary';
import { dayKeyOrd, keyFromDate, isoToDayKey } from '@/lib/calendar/dayKey';

/** Dates here are "YYYY-MM-DD" and compare as text. */
export type RefreshRange = { from: string | null; to: string | null };
/**
 * `maxDays` counts both end days; a null `earliest` means no lower bound.
 */
export type RefreshLimits = { earliest: string | null; maxDays: number };
export type PeriodFault = 'incomplete' | 'order' | 'future' | 'tooEarly' | 'tooLong';

export const REFRESH_PRESETS = [
  { id: 'last7', days: 7, labelKey: 'mng.ref.last7' },
  { id: 'last30', days: 30, labelKey: 'mng.ref.last30' },
] as const;

export const NO_RANGE: RefreshRange = { from: null, to: null };

const DAY_MS = 86_400_000;

export function toIsoDate(date: Date): string {
  return dayKeyToIso(keyFromDate(date));
}

export function inclusiveDays(from: string, to: string): number {
  // Date-only text is parsed as UTC, so clock changes don't bend the count. 26 February to 3 March
  // 2024 is 6 days apart, and 7 with both ends counted.
  return Math.round((Date.parse(to) - Date.parse(from)) / DAY_MS) + 1;
}

export function periodEstimateMinutes(
  { from, to }: RefreshRange,
  secondsPerDay: number,
): number | null {
  if (!from || !to || secondsPerDay <= 0) return null;
  // A started minute counts as a whole one: one day at 10 seconds gives 1.
  return Math.max(1, Math.ceil((inclusiveDays(from, to) * secondsPerDay) / 60));
}

/** The last `days` days, cut at the source's first day; null when the source can't take so many. */
export function presetPeriod(
  days: number,
  today: Date,
  { earliest, maxDays }: RefreshLimits,
): RefreshRange | null {
  if (days > maxDays) return null;
  // Today is one of the days, hence `days - 1`. For 7 days on 3 March 2024 the day number is -3,
  // which `Date` resolves to 26 February.
  const from = toIsoDate(
    new Date(today.getFullYear(), today.getMonth(), today.getDate() - (days - 1)),
  );
  return { from: earliest && from < earliest ? earliest : from, to: toIsoDate(today) };
}

export function validateRefreshPeriod(
  { from, to }: RefreshRange,
  { earliest, maxDays }: RefreshLimits,
  today: Date,
): PeriodFault | null {
  // The order of the checks decides which fault is named when several apply; a range that is both
  // too early and too long is reported as 'tooEarly'.
  if (!from || !to) return 'incomplete';
  if (to < from) return 'order';
  if (to > toIsoDate(today)) return 'future';
  if (earliest && from < earliest) return 'tooEarly';
  return inclusiveDays(from, to) > maxDays ? 'tooLong' : null;
}

/** The second tap completes a range, in either direction; the third starts a new one. */
export function withPickedDay({ from, to }: RefreshRange, key: string): RefreshRange {
  const day = dayKeyToIso(key);
  if (!from || to) return { from: day, to: null };
  // Keys have no leading zeros, so as text October would sort before March; `dayKeyOrd` compares
  // them properly. Tapping the same day twice gives a range of one day.
  return dayKeyOrd(key) < dayKeyOrd(isoToDayKey(from))
    ? { from: day, to: from }
    : { from, to: day };
}

const ERROR_KEYS: ReadonlyMap<string, TextKey> = new Map([
  ['REFRESH_ALREADY_RUNNING', 'mng.ref.errRunning'],
  ['REFRESH_TOO_SOON', 'mng.ref.errTooSoon'],
  ['REFRESH_PERIOD_INVALID', 'mng.ref.errPeriod'],
  ['REFRESH_PERIOD_NOT_SUPPORTED', 'mng.ref.errPeriod'],
  ['REFRESH_NOT_SUPPORTED', 'mng.ref.errUnsupported'],
  ['REFRESH_UNAVAILABLE', 'mng.ref.errUnavailable'],
]);

/**
 * Null tells the caller to fall back on its general message.
 */
export function refreshErrorKey(code: string): TextKey | null {
  return ERROR_KEYS.get(code) ?? null;
}
