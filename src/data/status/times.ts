/*
 * Turns timestamps and durations into short labels. Timestamps go through one parser that gives
 * null for anything unreadable, and the callers return that null in place of a label. The current
 * time is a default parameter, so a test can fix it.
 */
import { fmtDayMonthShort, fmtTime24 } from '@/i18n/dates';
import { t } from '@/i18n/translate';
import { calendarDaysAgo } from '@/lib/calendar/dayKey';
import { serviceDate, serviceNow } from '@/lib/calendar/serviceClock';

type MaybeTime = string | null | undefined;

export const HOUR_MINUTES = 60;
export const DAY_MINUTES = 1440;

export function minutesSince(time: MaybeTime, now = serviceNow()): number | null {
  const date = parseTime(time);
  // A time ahead of the clock counts as 0 minutes, not as a negative number.
  return date && Math.max(0, Math.round((now - date.getTime()) / 60_000));
}

/** "Today, 09:05", "Mar 5, 18:00". */
export function formatUpdatedAt(time: MaybeTime, now = serviceDate()): string | null {
  const date = parseTime(time);
  return date && `${dayLabel(date, now)}, ${fmtTime24(date)}`;
}

export function formatScheduledAt(time: MaybeTime, now = serviceDate()): string | null {
  const date = parseTime(time);
  // Tomorrow is minus one day ago. Every other day, and an unreadable time, is left to
  // formatUpdatedAt.
  if (!date || calendarDaysAgo(date, now) !== -1) return formatUpdatedAt(time, now);
  return `${t('common.tomorrow')}, ${fmtTime24(date)}`;
}

/** A remaining time in its largest unit: "5 min", "2 h". */
export function formatEtaDuration(minutes: number | null | undefined): string | null {
  if (minutes == null) return null;
  // The rounded value is compared, so 59.5 moves on to 1 h and never reads 60 min. Values that
  // round to zero or below read 1 min.
  if (Math.round(minutes) < HOUR_MINUTES)
    return t('mng.src.etaMin', { n: Math.max(1, Math.round(minutes)) });
  const hours = Math.round(minutes / HOUR_MINUTES);
  if (hours < 24) return t('mng.src.etaHours', { n: hours });
  // Reached from 1410 minutes on, where the division gives 0.98, so the result is at least 1.
  return t('mng.src.etaDays', { n: Math.round(minutes / DAY_MINUTES) });
}

function dayLabel(date: Date, now: Date): string {
  const daysAgo = calendarDaysAgo(date, now);
  if (daysAgo === 0) return t('common.today');
  if (daysAgo === 1) return t('common.yesterday');
  // The year is passed on only when it differs from the current one.
  const year = date.getFullYear() === now.getFullYear() ? undefined : date.getFullYear();
  return fmtDayMonthShort(date.getDate(), date.getMonth(), year);
}

function parseTime(time: MaybeTime): Date | null {
  // new Date(null) would be the start of 1970, so a missing time becomes NaN, which gives an
  // invalid date.
  const date = new Date(time ?? NaN);
  return Number.isNaN(date.getTime()) ? null : date;
}
