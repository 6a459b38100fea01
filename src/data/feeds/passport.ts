/*
 * Turns the raw fields of a feed into translated sentences. datasetPassport collects lines from
 * small helpers that answer null when a field is absent or unusable, and drops those at the end.
 * Update windows come in UTC and are shifted to local time, weekday included. Counts of days and
 * minutes go through wholeCount first, so the wording always gets a whole number of at least 1.
 */
import type { SourceFeed, UpdateWindow } from '@/api/data/connection';
import { fmtDayMonthFull } from '@/i18n/dates';
import type { TextKey } from '@/i18n/dictionary';
import { t } from '@/i18n/translate';
import { twoDigits } from '@/lib/calendar/twoDigits';
import { DAY_MINUTES, HOUR_MINUTES } from '../status/times';

const DAYS_PER_MONTH = 30.4375;
/**
 * From 60 days on a span is told in months: 59 stays "59 days", 60 gives round(1.97) = 2 months.
 */
const MONTHS_FROM_DAYS = 60;

const KINDS = ['snapshot', 'daily', 'accumulated', 'journal', 'pushed'] as const;
/**
 * The position is the weekday number, with 0 for Sunday.
 */
const WEEKDAYS = [
  'pp.wd.0',
  'pp.wd.1',
  'pp.wd.2',
  'pp.wd.3',
  'pp.wd.4',
  'pp.wd.5',
  'pp.wd.6',
] as const;

/**
 * Must run from the largest unit to the smallest, because the first one that divides the total
 * wins. The one-minute entry divides any whole number and so catches the rest.
 */
const CADENCES = [
  { minutes: 7 * DAY_MINUTES, one: 'mng.src.everyWeek1', many: 'mng.src.everyWeekN' },
  { minutes: DAY_MINUTES, one: 'mng.src.everyDay1', many: 'mng.src.everyDayN' },
  { minutes: HOUR_MINUTES, one: 'mng.src.everyHour1', many: 'mng.src.everyHourN' },
  { minutes: 1, one: 'mng.src.everyMin1', many: 'mng.src.everyMinN' },
] as const;

const STORAGE_KEYS: ReadonlyMap<unknown, TextKey> = new Map([
  ['replaced_snapshot', 'mng.src.storageReplaced'],
  ['daily_reconciled', 'mng.src.storageDaily'],
  ['snapshot_current', 'mng.src.storageCurrent'],
  ['upsert_window', 'mng.src.storageWindow'],
  ['scheduled_snapshot', 'mng.src.storageScheduled'],
]);

/**
 * A null storage looks up undefined, finds nothing and gives null, as does an unlisted mode.
 */
export function storageTextKey(storage: { mode: string } | null): TextKey | null {
  return STORAGE_KEYS.get(storage?.mode) ?? null;
}

/** How a data set is stored and kept up to date, a sentence a line. The offset counts minutes east of UTC. */
export function datasetPassport(
  feed: SourceFeed,
  tzOffsetMinutes = -new Date().getTimezoneOffset(),
): string[] {
  // Looking the kind up in the list keeps an unknown one from forming a text key that doesn't
  // exist.
  const kind = KINDS.find((known) => known === feed.kind);
  const fullCheck = wholeCount(feed.full_check_days);
  // The order here is the order on screen.
  return [
    kind && t(`pp.kind.${kind}`),
    historyText(feed),
    ...(feed.windows ?? []).map((window) => windowLine(window, tzOffsetMinutes)),
    feed.reconciled && t('pp.reconciled'),
    fullCheck && t(fullCheck === 1 ? 'pp.fullCheckDaily' : 'pp.fullCheck', { n: fullCheck }),
    feed.rereads_all && t('pp.rereadsAll'),
    (kind === 'daily' || kind === 'accumulated') && t('pp.deletedGone'),
  ].filter((line) => typeof line === 'string');
}

/** A cadence in the largest unit that divides it: "Every 90 minutes", "Once a day". */
export function feedEveryText(every: number | undefined): string | null {
  const total = wholeCount(every);
  const unit = total && CADENCES.find(({ minutes }) => total % minutes === 0);
  if (!total || !unit) return null;
  // For 20160 minutes the week entry matches: 20160 / 10080 = 2, "Every 2 weeks".
  const n = total / unit.minutes;
  return t(n === 1 ? unit.one : unit.many, { n });
}

export function historySpan(days: number): { unit: 'days' | 'months' | 'years'; n: number } {
  const months = Math.round(days / DAYS_PER_MONTH);
  // Years are used only when the rounded months make whole years: 351 days round to 12 months, 1
  // year, while 400 days stay 13 months.
  if (months >= 12 && months % 12 === 0) return { unit: 'years', n: months / 12 };
  return days >= MONTHS_FROM_DAYS
    ? { unit: 'months', n: months }
    : { unit: 'days', n: Math.round(days) };
}

/** `dayShift` is -1 or 1 when the local time falls on the day before or after. */
export function localTimeOfUtc(
  atUtc: string,
  offsetMinutes: number,
): { time: string; dayShift: number } | null {
  const [, hours, minutes] = /^([01]?\d|2[0-3]):([0-5]\d)$/.exec(atUtc.trim()) ?? [];
  // The match is text, so the hour "0" is truthy and midnight passes.
  if (!hours) return null;
  const total = Number(hours) * HOUR_MINUTES + Number(minutes) + offsetMinutes;
  // Rounding down makes this -1 for a negative total: 01:15 at -180 gives -105 minutes, which is
  // 22:15 the day before.
  const dayShift = Math.floor(total / DAY_MINUTES);
  const local = total - dayShift * DAY_MINUTES;
  const parts = [Math.floor(local / HOUR_MINUTES), local % HOUR_MINUTES];
  return { time: parts.map(twoDigits).join(':'), dayShift };
}

function historyText({
  history_from_connect,
  history_since = '',
  history_days = 0,
}: SourceFeed): string | null {
  if (history_from_connect) return t('pp.historyFromConnect');
  // The end is left open, so a time may follow the date.
  const [, year, month, day] =
    /^(\d{4})-(0[1-9]|1[0-2])-(0[1-9]|[12]\d|3[01])/.exec(history_since.trim()) ?? [];
  // A readable start date wins over a number of days. The month is passed counted from zero.
  if (year)
    return t('pp.historySince', {
      date: fmtDayMonthFull(Number(day), Number(month) - 1, Number(year)),
    });
  if (history_days <= 0) return null;
  const { unit, n } = historySpan(history_days);
  return t('pp.historyGives', { span: t(`pp.span.${unit}`, { n }) });
}

function windowLine(window: UpdateWindow, offsetMinutes: number): string | null {
  const n = wholeCount(window.days);
  if (!n) return null;
  const days = t(n === 1 ? 'pp.lastDay' : 'pp.lastDays', { n });
  const when = whenText(window, offsetMinutes);
  return when ? t('pp.window', { when, days }) : t('pp.windowAlways', { days });
}

function whenText(
  { every_minutes, at_utc = '', weekday }: UpdateWindow,
  offsetMinutes: number,
): string | null {
  // A cadence beats the clock time even when it is 0; that gives null, and the window is then told
  // as running with every update.
  if (every_minutes !== undefined) return feedEveryText(every_minutes);
  const local = localTimeOfUtc(at_utc, offsetMinutes);
  if (!local) return null;
  const { time, dayShift } = local;
  // Adding 7 keeps the index from going negative: Sunday shifted by -1 is (0 - 1 + 7) % 7 = 6,
  // Saturday. A weekday outside 0 to 6 is dropped and the window reads as daily.
  const day =
    weekday !== undefined && weekday in WEEKDAYS && WEEKDAYS[(weekday + dayShift + 7) % 7];
  return day ? t('pp.whenWeekly', { wd: t(day), time }) : t('pp.whenDaily', { time });
}

/**
 * Fractions round, but a positive value never drops to 0: 1.4 and 0.3 both give 1. Zero, negative
 * and absent values give null.
 */
function wholeCount(value: number | undefined): number | null {
  return value !== undefined && value > 0 ? Math.max(1, Math.round(value)) : null;
}
