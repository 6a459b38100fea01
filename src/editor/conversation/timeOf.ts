import { getLocale } from '@/i18n/locale';

/** The local time of day; empty for a date that can't be read. */
export function timeOf(dateTime: string): string {
  const date = new Date(dateTime);
  if (Number.isNaN(date.getTime())) return '';
  return date.toLocaleTimeString(getLocale(), { hour: '2-digit', minute: '2-digit' });
}
