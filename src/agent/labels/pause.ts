/*
 * Turns a pause choice into an end time, and an end time back into words. A choice becomes a Date
 * in pauseUntil, or null when the pause is open; untilLabel later words such an end relative to
 * now, and the paused label and toast put those words into a sentence. An assignment's stored end
 * passes through activePauseUntil first, so pausedLabel falls back to the plain text once that end
 * has gone by.
 */
import type { Assignment } from '@/api/agent/assignment';
import { capitalized } from '@/i18n/capitalized';
import { fmtTime24 } from '@/i18n/dates';
import { t } from '@/i18n/translate';
import { calendarDaysAgo } from '@/lib/calendar/dayKey';
import { serviceDate } from '@/lib/calendar/serviceClock';
import { shortDate } from './timeLabels';

export type PauseChoice = 'hour' | 'tomorrow' | 'week' | 'open';

const HOUR_MS = 3_600_000;

const CHOICE_LABELS = {
  hour: 'agent.pauseHour',
  tomorrow: 'agent.pauseTomorrow',
  week: 'agent.pauseWeek',
  open: 'agent.pauseOpen',
} as const;

/** A system alert has room for three. */
export function pauseChoices({ forAlert = false } = {}): PauseChoice[] {
  return forAlert ? ['hour', 'tomorrow', 'open'] : ['hour', 'tomorrow', 'week', 'open'];
}

export function pauseChoiceLabel(choice: PauseChoice): string {
  return t(CHOICE_LABELS[choice]);
}

/** Null for a pause without an end. */
export function pauseUntil(choice: PauseChoice, now = serviceDate()): Date | null {
  if (choice === 'open') return null;
  if (choice === 'hour') return new Date(now.getTime() + HOUR_MS);
  if (choice === 'week') return new Date(now.getTime() + 7 * 24 * HOUR_MS);
  // The Date constructor carries an overflowing day into the next month: on 31 January, day 32
  // becomes 1 February, at 09:00 local time.
  return new Date(now.getFullYear(), now.getMonth(), now.getDate() + 1, 9);
}

/** "until tomorrow, 09:00"; the short form fits under a ring. */
export function untilLabel(end: Date | string, now = serviceDate(), short = false): string {
  const date = new Date(end);
  const time = fmtTime24(date);
  const daysAhead = -calendarDaysAgo(date, now);
  // The short form drops the day for an end under 12 hours away: at 22:00, tomorrow's 09:00 is 11
  // hours off and shows only the time.
  const isNear = short && date.getTime() - now.getTime() < 12 * HOUR_MS;
  if (daysAhead <= 0 || isNear)
    return t(short ? 'agent.untilTimeShort' : 'agent.untilTime', { time });
  if (daysAhead === 1)
    return t(short ? 'agent.untilTomorrowShort' : 'agent.untilTomorrow', { time });
  return t(short ? 'agent.untilDateShort' : 'agent.untilDate', {
    date: shortDate(date, now),
    time,
  });
}

/** The end of a pause, while it lies ahead. */
export function activePauseUntil({ status, paused_until }: Assignment, now = serviceDate()) {
  // A missing end parses to NaN, which compares as false, so it never counts as ahead.
  const isAhead = Date.parse(paused_until ?? '') > now.getTime();
  return status === 'paused' && isAhead ? paused_until : null;
}

export function pausedLabel(assignment: Assignment, now = serviceDate()): string {
  const end = activePauseUntil(assignment, now);
  if (!end) return t('agent.asgPausedLabel');
  // Some languages begin with the time.
  return capitalized(t('agent.pausedUntil', { until: untilLabel(end, now) }));
}

export function pausedToast(end: string | null, now = serviceDate()): string {
  return end
    ? t('agent.pausedUntilToast', { until: untilLabel(end, now) })
    : t('agent.asgPausedToast');
}
