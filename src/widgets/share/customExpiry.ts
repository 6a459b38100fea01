import { dateFromKey, dayKeyOrd, keyFromDate } from '@/lib/calendar/dayKey';
import { serviceDate } from '@/lib/calendar/serviceClock';

/** The day key and the whole hour at which a link is to stop working. */
export type CustomExpiry = { day: string; hour: number };

export const SHARE_EXPIRY_HOURS = [9, 12, 18, 23];

export function latestExpiryDay(now: Date): string {
  return keyFromDate(new Date(now.getFullYear() + 1, now.getMonth(), now.getDate()));
}

export function defaultExpiry(now: Date): CustomExpiry {
  return { day: daysAfter(now, 30), hour: 18 };
}

export function expiryMoment({ day, hour }: CustomExpiry): Date {
  const moment = dateFromKey(day);
  moment.setHours(hour);
  return moment;
}

export function isExpiryChoiceValid(day: string, hour: number, now = serviceDate()): boolean {
  return expiryMoment({ day, hour }) > now;
}

/** Today while one of its hours is still ahead, else tomorrow. */
export function earliestExpiryDay(now: Date): string {
  const today = keyFromDate(now);
  return SHARE_EXPIRY_HOURS.some((hour) => isExpiryChoiceValid(today, hour, now))
    ? today
    : daysAfter(now, 1);
}

/** The expiry itself while it lies ahead, else the nearest one that does. */
export function nextValidExpiry(expiry: CustomExpiry, now: Date): CustomExpiry {
  const earliest = earliestExpiryDay(now);
  const day = dayKeyOrd(expiry.day) < dayKeyOrd(earliest) ? earliest : expiry.day;
  const hour = [expiry.hour, ...SHARE_EXPIRY_HOURS].find((one) =>
    isExpiryChoiceValid(day, one, now),
  );
  return { day, hour: hour ?? 9 };
}

function daysAfter(now: Date, days: number): string {
  return keyFromDate(new Date(now.getFullYear(), now.getMonth(), now.getDate() + days));
}
