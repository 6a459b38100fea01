export const PERIOD_TYPES = ['day', 'week', 'month', 'custom'] as const;

export type PeriodType = (typeof PERIOD_TYPES)[number];

/** A calendar day as it is written in requests: 2026-03-09. */
export type Day = string;

/** A day of a period and how many of its hours have elapsed; 24 once it is over. */
export type Span = { day: Day; until: number };

export type Period = {
  type: PeriodType;
  /** The days that have begun, the oldest first. */
  spans: Span[];
  /** The comparison days, cut off at the same hour. */
  before: Span[];
  /** Calendar days from the first to the last, also those to come. */
  days: Day[];
};

const HOUR_MS = 3_600_000;
const DAY_MS = 24 * HOUR_MS;
/** The restaurants keep the time of Almaty. */
const ZONE_HOURS = 5;
/** Today counts as at least this far along, so that a morning demo has data. */
const MIN_ELAPSED_HOUR = 16;

export type RequestedPeriod = { type: PeriodType; start: Day; end: Day };

/** The days of a request: the week of its date from Monday, the month, or the range as given. */
export function requestedDays(
  type: PeriodType,
  dates: { target: Day | null; start: Day | null; end: Day | null },
  now: number,
): RequestedPeriod {
  const today = todayOf(now);
  if (type === 'custom') {
    const end = dates.end ?? today;
    return { type, start: dates.start ?? end, end };
  }
  const target = dates.target ?? today;
  if (type === 'day') return { type, start: target, end: target };
  if (type === 'week') {
    const monday = shift(target, -weekday(target));
    return { type, start: monday, end: shift(monday, 6) };
  }
  const first = `${target.slice(0, 8)}01`;
  return { type, start: first, end: shift(nextMonth(first), -1) };
}

/** The last day, week or month that is over. */
export function lastPeriod(type: 'day' | 'week' | 'month', now: number): RequestedPeriod {
  const today = todayOf(now);
  const { start } = requestedDays(type, { target: today, start: null, end: null }, now);
  return requestedDays(type, { target: shift(start, -1), start: null, end: null }, now);
}

export function createPeriod({ type, start, end }: RequestedPeriod, now: number): Period {
  const today = todayOf(now);
  const hour = new Date(now + ZONE_HOURS * HOUR_MS).getUTCHours();
  const days = daysBetween(start, end);
  // People east of the restaurants may already be in a day that has not begun there.
  const latest = start === end ? dayOf(now + 14 * HOUR_MS) : today;
  const spans = days
    .filter((day) => day <= latest)
    .map((day) => ({
      day,
      until: day < today ? 24 : Math.max(MIN_ELAPSED_HOUR, day === today ? hour : 0),
    }));
  const before = type === 'month' ? monthBefore(days, spans) : weeksBefore(days, spans);
  return { type, days, spans, before };
}

/** The same weekdays of the last weeks that don't overlap with these. */
function weeksBefore(days: Day[], spans: Span[]): Span[] {
  const back = 7 * Math.ceil(days.length / 7);
  return spans.map(({ day, until }) => ({ day: shift(day, -back), until }));
}

/** The previous month, cut to the elapsed part of this one. */
function monthBefore([first = '']: Day[], spans: Span[]): Span[] {
  const last = shift(first, -1);
  const days = daysBetween(`${last.slice(0, 8)}01`, last);
  const inProgress = spans.at(-1)?.until !== 24 || nextMonth(first) !== shift(first, spans.length);
  return days
    .slice(0, inProgress ? spans.length : days.length)
    .map((day, index) => ({ day, until: inProgress ? (spans[index]?.until ?? 24) : 24 }));
}

export const isDay = (text: string) =>
  /^\d{4}-\d\d-\d\d$/.test(text) && Number.isFinite(Date.parse(text));

export function dayOf(ms: number): Day {
  return new Date(ms).toISOString().slice(0, 10);
}

const todayOf = (now: number) => dayOf(now + ZONE_HOURS * HOUR_MS);

/** Days since 1970, for counting. */
export const dayNumber = (day: Day) => Math.floor(Date.parse(day) / DAY_MS);

export const shift = (day: Day, days: number): Day => dayOf((dayNumber(day) + days) * DAY_MS);

/** From Monday 0 to Sunday 6. */
export const weekday = (day: Day) => (dayNumber(day) + 3) % 7;

const nextMonth = (first: Day) => `${shift(first, 31).slice(0, 8)}01`;

function daysBetween(start: Day, end: Day): Day[] {
  // No screen asks for more than a year; a mistyped date must not exhaust memory.
  const length = Math.min(366, dayNumber(end) - dayNumber(start) + 1);
  return Array.from({ length: Math.max(0, length) }, (_, index) => shift(start, index));
}
