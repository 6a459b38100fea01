/*
 * Turns raw memory entries into what the screens show: sections by age, a line with author and
 * date, a one-line short form, and the choice between photo and file. The functions keep no state,
 * and the current time is passed in, so equal input gives equal groups. An entry whose date cannot
 * be read is still listed, at the end and without a date.
 */
import type { MemoryAttachment, MemoryEntry } from '@/api/agent/memory';
import { fmtDateFull } from '@/i18n/dates';
import { t } from '@/i18n/translate';
import { calendarDaysAgo } from '@/lib/calendar/dayKey';
import { cutText } from '@/lib/cutText';
import { oneLine } from '@/lib/oneLine';

export const MEMORY_TEXT_LIMIT = 2_000;
const SHORT_LIMIT = 90;

/**
 * The order matters: an entry goes to the first group whose maxDays it does not exceed, so the
 * limits must rise. At 5 days old it passes over 0 and 1 and stops at 7. Infinity catches the
 * rest, so no entry is lost. Titles are translation keys, resolved when the sections are built.
 */
const GROUPS = [
  { key: 'today', title: 'chat.historyGroupToday', maxDays: 0 },
  { key: 'yesterday', title: 'chat.historyGroupYesterday', maxDays: 1 },
  { key: 'week', title: 'chat.historyGroupWeek', maxDays: 7 },
  { key: 'month', title: 'chat.historyGroupMonth', maxDays: 30 },
  { key: 'earlier', title: 'agent.memEarlier', maxDays: Infinity },
] as const;

/**
 * An unreadable date becomes 0 rather than NaN, which would upset the sorting and match no group.
 */
const timeOf = ({ created_at }: MemoryEntry) => Date.parse(created_at) || 0;

/** The entries by age, newest first, without empty groups. */
export function memorySections(entries: readonly MemoryEntry[], now: Date) {
  // Copied first, because sort works in place and the caller's array is read-only.
  const newestFirst = [...entries].sort((a, b) => timeOf(b) - timeOf(a));
  const groupOf = (entry: MemoryEntry) =>
    GROUPS.find(({ maxDays }) => calendarDaysAgo(new Date(timeOf(entry)), now) <= maxDays);
  return GROUPS.map((group) => ({
    key: group.key,
    title: t(group.title),
    entries: newestFirst.filter((entry) => groupOf(entry) === group),
  })).filter((section) => section.entries.length > 0);
}

/** "Elena, March 5" */
export function memoryMeta(entry: MemoryEntry, now: Date): string {
  // A time of 0 stands for an unreadable date, which is left out; a missing or blank author is
  // dropped too, so no stray comma remains.
  const date = timeOf(entry) ? fmtDateFull(entry.created_at, now) : '';
  return [entry.author?.trim(), date].filter(Boolean).join(', ');
}

/** One line that is short enough for a confirmation's title. */
export function memoryShort(text: string): string {
  // Line breaks go first, so that the limit is applied to the text as it will be shown.
  const line = oneLine(text);
  return line.length > SHORT_LIMIT ? `${cutText(line, SHORT_LIMIT).trimEnd()}…` : line;
}

/**
 * The kind decides when it is set; the mime type is consulted only without one.
 */
export function isMemoryPhoto(attachment: MemoryAttachment | null): boolean {
  if (!attachment) return false;
  return attachment.kind ? attachment.kind === 'photo' : attachment.mime.startsWith('image/');
}
