import { calendarDaysAgo, startOfDay, weekdayIndex } from '@/lib/calendar/dayKey';
import { serviceDate } from '@/lib/calendar/serviceClock';
import { twoDigits } from '@/lib/calendar/twoDigits';
import { getLocale } from './locale';
import type { LocaleCode } from './locales';
import { t } from './translate';

type Names = Readonly<Record<LocaleCode, readonly string[]>>;

const names = (list: string) => list.split(' ');

const RUSSIAN_MONTHS =
  'Январь Февраль Март Апрель Май Июнь Июль Август Сентябрь Октябрь Ноябрь Декабрь';

const MONTHS_FULL: Names = {
  ru: names(RUSSIAN_MONTHS),
  kk: names('Қаңтар Ақпан Наурыз Сәуір Мамыр Маусым Шілде Тамыз Қыркүйек Қазан Қараша Желтоқсан'),
  ky: names(RUSSIAN_MONTHS),
  uz: names('Yanvar Fevral Mart Aprel May Iyun Iyul Avgust Sentabr Oktabr Noyabr Dekabr'),
  en: names(
    'January February March April May June July August September October November December',
  ),
  tr: names('Ocak Şubat Mart Nisan Mayıs Haziran Temmuz Ağustos Eylül Ekim Kasım Aralık'),
};

/** The months as they are written after a day's number. */
const MONTHS_OF_DATE: Names = {
  ...MONTHS_FULL,
  ru: names('января февраля марта апреля мая июня июля августа сентября октября ноября декабря'),
  kk: lowerCase(MONTHS_FULL.kk),
  ky: lowerCase(MONTHS_FULL.ky),
  uz: lowerCase(MONTHS_FULL.uz),
};

const MONTHS_SHORT: Names = {
  ru: names('янв фев мар апр мая июн июл авг сен окт ноя дек'),
  kk: names('қаң ақп нау сәу мам мау шіл там қыр қаз қар жел'),
  ky: names('янв фев мар апр май июн июл авг сен окт ноя дек'),
  uz: names('yan fev mar apr may iyn iyl avg sen okt noy dek'),
  en: names('Jan Feb Mar Apr May Jun Jul Aug Sep Oct Nov Dec'),
  tr: names('Oca Şub Mar Nis May Haz Tem Ağu Eyl Eki Kas Ara'),
};

/** Monday first, as every list of weekdays. */
export const WEEKDAYS_SHORT: Names = {
  ru: names('Пн Вт Ср Чт Пт Сб Вс'),
  kk: names('Дс Сс Ср Бс Жм Сб Жс'),
  ky: names('Дш Шш Шр Бш Жм Иш Жк'),
  uz: names('Du Se Ch Pa Ju Sh Ya'),
  en: names('Mo Tu We Th Fr Sa Su'),
  tr: names('Pzt Sal Çar Per Cum Cmt Paz'),
};

export const WEEKDAYS_FULL: Names = {
  ru: names('Понедельник Вторник Среда Четверг Пятница Суббота Воскресенье'),
  kk: names('Дүйсенбі Сейсенбі Сәрсенбі Бейсенбі Жұма Сенбі Жексенбі'),
  ky: names('Дүйшөмбү Шейшемби Шаршемби Бейшемби Жума Ишемби Жекшемби'),
  uz: names('Dushanba Seshanba Chorshanba Payshanba Juma Shanba Yakshanba'),
  en: names('Monday Tuesday Wednesday Thursday Friday Saturday Sunday'),
  tr: names('Pazartesi Salı Çarşamba Perşembe Cuma Cumartesi Pazar'),
};

const HYPHEN_DATE_LOCALES: ReadonlySet<LocaleCode> = new Set(['uz', 'ky']);

export function weekdayFull(date: Date): string {
  return WEEKDAYS_FULL[getLocale()][weekdayIndex(date)] ?? '';
}

export function weekdaysShort(): readonly string[] {
  return WEEKDAYS_SHORT[getLocale()];
}

/** "Январь"; months count from 0 here and below. */
export function fmtMonthName(month: number): string {
  return MONTHS_FULL[getLocale()][month] ?? '';
}

export function fmtMonthYear(month: number, year: number): string {
  const name = fmtMonthName(month);
  return name && `${name} ${year}`;
}

/** "5 января", "January 5, 2025". */
export function fmtDayMonthFull(day: number, month: number, year?: number): string {
  return dayAndMonth(day, MONTHS_OF_DATE[getLocale()][month] ?? '', year);
}

/** "5 янв", "Jan 5, 2025". */
export function fmtDayMonthShort(day: number, month: number, year?: number): string {
  return dayAndMonth(day, MONTHS_SHORT[getLocale()][month] ?? '', year);
}

/** The day in full; the year only when it is not the present one. */
export function fmtDateFull(time: Date | string, now = serviceDate()): string {
  const date = new Date(time);
  const year = date.getFullYear();
  const shownYear = year === now.getFullYear() ? undefined : year;
  return fmtDayMonthFull(date.getDate(), date.getMonth(), shownYear);
}

/** "09:05"; empty, like each date here, for a time that can't be read. */
export function fmtTime24(time: Date | string): string {
  const date = new Date(time);
  if (Number.isNaN(date.getTime())) return '';
  return [date.getHours(), date.getMinutes()].map(twoDigits).join(':');
}

/** "Today", "Yesterday" or the day in full; empty for a time that can't be read. */
export function chatDayLabel(time: Date | string, now = serviceDate()): string {
  const date = new Date(time);
  if (Number.isNaN(date.getTime())) return '';
  const daysAgo = calendarDaysAgo(date, now);
  if (daysAgo === 0) return t('common.today');
  return daysAgo === 1 ? t('common.yesterday') : fmtDateFull(date, now);
}

/**
 * For each item of a conversation the label of the day that begins with it, else null. `timeOf` gives
 * null for an item that takes no part and nothing for one that is only now being sent.
 */
export function dayDividerLabels<Item>(
  items: readonly Item[],
  timeOf: (item: Item) => Date | string | number | null | undefined,
  now = serviceDate(),
): (string | null)[] {
  let labelledDay: number | null = null;
  return items.map((item) => {
    const time = timeOf(item);
    const date = time === null ? null : new Date(time ?? now);
    if (!date || Number.isNaN(date.getTime())) return null;
    const day = startOfDay(date).getTime();
    if (day === labelledDay) return null;
    labelledDay = day;
    return chatDayLabel(date, now);
  });
}

function dayAndMonth(day: number, month: string, year?: number): string {
  if (Number.isNaN(day)) return '';
  const locale = getLocale();
  if (locale === 'en') return `${month} ${day}` + (year === undefined ? '' : `, ${year}`);
  const joint = HYPHEN_DATE_LOCALES.has(locale) ? '-' : ' ';
  return `${day}${joint}${month}` + (year === undefined ? '' : ` ${year}`);
}

function lowerCase(list: readonly string[]): string[] {
  return list.map((name) => name.toLowerCase());
}
