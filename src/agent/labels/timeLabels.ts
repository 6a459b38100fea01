import { fmtDateFull, fmtDayMonthShort, fmtTime24, weekdayFull, weekdaysShort } from '@/i18n/dates';
import { getLocale } from '@/i18n/locale';
import { t } from '@/i18n/translate';
import { calendarDaysAgo, weekdayIndex } from '@/lib/calendar/dayKey';
import { serviceDate } from '@/lib/calendar/serviceClock';

/** Every label here is empty for a time that can't be read. */
function label(write: (date: Date, daysAgo: number, now: Date) => string) {
  return (time: Date | string | null, now = serviceDate()): string => {
    const date = new Date(time ?? Number.NaN);
    return Number.isNaN(date.getTime()) ? '' : write(date, calendarDaysAgo(date, now), now);
  };
}

function nearDay(daysAgo: number): string | null {
  if (daysAgo === 0) return t('common.today');
  return daysAgo === 1 ? t('common.yesterday') : null;
}

/** "5 Jan", with the year when it is not this one. */
export const shortDate = label((date, _, now) => {
  const year = date.getFullYear();
  const shownYear = year === now.getFullYear() ? undefined : year;
  return fmtDayMonthShort(date.getDate(), date.getMonth(), shownYear);
});

/** "Today", "Yesterday" or the short date. */
export const dayLabel = label((date, daysAgo, now) => nearDay(daysAgo) ?? shortDate(date, now));

/** "Yesterday, 09:05" */
export const whenLabel = label((date, _, now) => `${dayLabel(date, now)}, ${fmtTime24(date)}`);

/** The time today, else the day. */
export const releaseTimeLabel = label((date, daysAgo, now) =>
  daysAgo === 0 ? fmtTime24(date) : dayLabel(date, now),
);

/** A thread's day separator. */
export const threadDayLabel = label(
  (date, daysAgo, now) =>
    nearDay(daysAgo) ?? (daysAgo > 0 && daysAgo < 7 ? weekdayFull(date) : fmtDateFull(date, now)),
);

/** A row's time: the clock until yesterday, the weekday for a week, then the date. */
export const dialogTimeLabel = label((date, daysAgo, now) => {
  if (daysAgo <= 1) return fmtTime24(date);
  if (daysAgo >= 7) return shortDate(date, now);
  const weekday = weekdaysShort()[weekdayIndex(date)] ?? '';
  return ['en', 'tr'].includes(getLocale()) ? weekday : weekday.toLowerCase();
});
