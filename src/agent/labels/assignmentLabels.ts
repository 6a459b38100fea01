/*
 * Turns assignment records into short texts, a badge and a display order. Texts that depend on
 * time take `now`, which defaults to the service clock. Several states can hold at once, so the
 * order of the tests decides: in the thread subtitle and in the ring order an error outranks a
 * pause, and a pause outranks running.
 */
import type { Assignment } from '@/api/agent/assignment';
import { plainPreview } from '@/conversation/plainPreview';
import { t } from '@/i18n/translate';
import { serviceDate } from '@/lib/calendar/serviceClock';
import { pausedLabel } from './pause';
import { whenLabel } from './timeLabels';

export const SHORT_TITLE_MAX = 24;

/**
 * A short title of spaces counts as none, hence `||` and not `??`.
 */
export function assignmentShortTitle({ short_title, title }: Assignment): string {
  return short_title?.trim() || title;
}

export function assignmentCaption(assignment: Assignment, now = serviceDate()): string {
  return assignment.status === 'paused' ? pausedLabel(assignment, now) : assignment.wake.text;
}

/** Null while it runs: the header shows the progress instead. */
export function threadSubtitle(assignment: Assignment, now = serviceDate()): string | null {
  const { broken_reason, status, running, wake, checked_at } = assignment;
  if (broken_reason) return t('agent.threadCantCheck');
  if (status === 'paused') return pausedLabel(assignment, now);
  if (running) return null;
  // Only an event assignment that has been checked tells when; the others show their wake text.
  if (wake.kind !== 'event' || !checked_at) return wake.text;
  return t('agent.checkedAtSubtitle', { when: whenLabel(checked_at, now).toLowerCase() });
}

/** "3 agents running" */
export function workingLabel(assignments: readonly Assignment[]): string {
  // Counts whatever is not paused, idle and broken assignments included.
  return t('agent.asgWorking', {
    n: assignments.filter(({ status }) => status !== 'paused').length,
  });
}

/** "3 agents running, new results: 1" */
export function assignmentsSummary(assignments: readonly Assignment[]): string {
  const n = assignments.filter(({ unread }) => unread).length;
  return workingLabel(assignments) + (n > 0 ? `, ${t('agent.tasksNew', { n })}` : '');
}

/** What needs attention comes first, paused assignments last. */
export function ringOrder(assignments: readonly Assignment[]): Assignment[] {
  // Filtering place by place keeps the given order within a rank. The list must name each value
  // that `rank` returns, or those assignments would vanish.
  return [0, 1, 2, 3, 4].flatMap((place) => assignments.filter((one) => rank(one) === place));
}

/**
 * A paused assignment with unread results still ranks 4, but a paused and broken one ranks 0.
 */
function rank({ broken_reason, status, unread, running }: Assignment): number {
  if (broken_reason) return 0;
  if (status === 'paused') return 4;
  if (unread) return 1;
  return running ? 2 : 3;
}

/**
 * A message wins over a release without comparing their times.
 */
export function lastThreadMessage({ last_message, last_release }: Assignment) {
  if (last_message) return { text: plainPreview(last_message.preview), at: last_message.at };
  return last_release && { text: last_release.title ?? '', at: last_release.at };
}

/**
 * A value that is not a number says that something is unread but not how much, and shows as 1. Of
 * numbers, 120 gives "99+" and 0.4 gives "1"; 0 gives "1" too, so callers check for unread first.
 */
export function unreadBadge(unread: Assignment['unread']): string {
  if (typeof unread !== 'number') return '1';
  return unread > 99 ? '99+' : String(Math.max(1, Math.round(unread)));
}
