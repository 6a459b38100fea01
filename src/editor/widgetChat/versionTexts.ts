/*
 * Turns the times, authors and durations of versions and replies into short translated texts. A
 * missing or unreadable time yields no text instead of an invalid date.
 */
import type { WidgetVersion } from '@/api/dashboards/widgetVersions';
import { fmtDateFull, fmtDayMonthShort, fmtTime24 } from '@/i18n/dates';
import { t } from '@/i18n/translate';

/**
 * Null and undefined are parsed as an empty string, which gives NaN like other unreadable text.
 */
const isDate = (time: string | null | undefined): time is string =>
  !Number.isNaN(Date.parse(time ?? ''));

/**
 * An empty summary also falls back to the source text.
 */
export function versionSummary({ change_summary, source }: WidgetVersion): string {
  return change_summary || t('editor.liveVersionSource', { source });
}

export function formatVersionMetadata({
  created_at,
  author_name,
  is_current,
}: WidgetVersion): string {
  const date = new Date(created_at);
  // False for an unreadable time, so that the filter below drops it together with its separator.
  const time =
    isDate(created_at) &&
    `${fmtDayMonthShort(date.getDate(), date.getMonth())}, ${fmtTime24(date)}`;
  return [time, author_name, is_current && t('editor.currentVersion')].filter(Boolean).join(' · ');
}

/** Empty for a time that can't be read. */
export function messageTime(time: string | null | undefined): string {
  return isDate(time) ? `${fmtDateFull(time)}, ${fmtTime24(time)}` : '';
}

/**
 * Each unit is rounded before it is compared: 3,570,000 ms is 3570 seconds, 59.5 minutes, rounded
 * to 60, and so 1 hour 0 minutes.
 */
export function workDuration(ms: number): string {
  const seconds = Math.max(1, Math.round(ms / 1000));
  if (seconds < 60) return t('editor.durationSeconds', { n: seconds });
  const minutes = Math.round(seconds / 60);
  if (minutes < 60) return t('editor.durationMinutes', { n: minutes });
  return t('editor.durationHoursMinutes', {
    hours: Math.floor(minutes / 60),
    minutes: minutes % 60,
  });
}

export function responseMetadata(respondedAt: string | null, durationMs?: number | null): string {
  if (!isDate(respondedAt)) return '';
  const response = t('editor.aiResponseAt', { at: messageTime(respondedAt) });
  return typeof durationMs === 'number'
    ? `${response} · ${t('editor.aiThoughtFor', { duration: workDuration(durationMs) })}`
    : response;
}
