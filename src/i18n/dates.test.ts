/*
 * Checks date and time texts in six languages, and the rules for when a year, a day name or a
 * divider appears. The locale is module state that outlasts a test, so tests that compare words
 * set it first. Dates are built from local parts, which keeps the results independent of the time
 * zone.
 */
import { getReferenceDay } from '@/lib/calendar/referenceDay';
import {
  chatDayLabel,
  dayDividerLabels,
  fmtDateFull,
  fmtDayMonthFull,
  fmtDayMonthShort,
  fmtMonthYear,
  fmtTime24,
  weekdayFull,
} from './dates';
import { setLocale } from './locale';
import { fmtDays, fmtWeekShort } from './periodDates';

test.each([
  ['ru', '5 мая', '5 мая 2025', 'Май 2025', 'Воскресенье'],
  ['kk', '5 мамыр', '5 мам 2025', 'Мамыр 2025', 'Жексенбі'],
  ['ky', '5-май', '5-май 2025', 'Май 2025', 'Жекшемби'],
  ['uz', '5-may', '5-may 2025', 'May 2025', 'Yakshanba'],
  ['en', 'May 5', 'May 5, 2025', 'May 2025', 'Sunday'],
  ['tr', '5 Mayıs', '5 May 2025', 'Mayıs 2025', 'Pazar'],
] as const)('dates in %s', (locale, full, short, month, weekday) => {
  setLocale(locale);
  // Months count from 0, so 4 is May.
  expect(fmtDayMonthFull(5, 4)).toBe(full);
  expect(fmtDayMonthShort(5, 4, 2025)).toBe(short);
  expect(fmtMonthYear(4, 2025)).toBe(month);
  expect(weekdayFull(new Date(2025, 4, 4))).toBe(weekday);
});

test('a short week has no year if one of its days is in the present one', () => {
  setLocale('en');
  // The year comes from the reference day, so the test holds in any year. Month numbers in the
  // keys start at 0 too: `-11-28` is December 28 and `-0-3` is January 3.
  const { y } = getReferenceDay();
  const week = (startKey: string, endKey: string) => fmtWeekShort({ startKey, endKey });
  expect(week(`${y}-11-28`, `${y + 1}-0-3`)).toBe('Dec 28 – Jan 3');
  expect(week(`${y - 1}-11-29`, `${y}-0-4`)).toBe('Dec 29 – Jan 4');
  expect(week(`${y - 1}-11-22`, `${y - 1}-11-28`)).toBe(`Dec 22, ${y - 1} – Dec 28, ${y - 1}`);
});

test('times of a day', () => {
  expect(fmtTime24(new Date(2025, 0, 5, 19, 3))).toBe('19:03');
  // The ISO text is in UTC and must be turned back into local time to read 00:15 again.
  expect(fmtTime24(new Date(2025, 0, 5, 0, 15).toISOString())).toBe('00:15');
});

// Unreadable input gives an empty text in all three formatters, with no exception and no "Invalid
// Date".
test.each(['', 'soon'])('a date that says %j has no text', (time) => {
  expect([fmtTime24(time), fmtDateFull(time), fmtDays(time, time)]).toEqual(['', '', '']);
});

test('days are called by their distance, others by their date', () => {
  setLocale('en');
  // Half an hour into the year: the day before is still "Yesterday" although its year differs, and
  // December 30 shows its year because it is not the present one.
  const newYear = new Date(2026, 0, 1, 0, 30);
  const label = (...day: [number, number, number]) => chatDayLabel(new Date(...day), newYear);
  expect(label(2026, 0, 1)).toBe('Today');
  expect(label(2025, 11, 31)).toBe('Yesterday');
  expect(label(2025, 11, 30)).toBe('December 30, 2025');
  expect(label(2026, 0, 3)).toBe('January 3');
  expect(chatDayLabel('soon', newYear)).toBe('');
  expect(fmtDateFull(newYear, newYear)).toBe('January 1');
});

test('a label stands where a new day begins', () => {
  setLocale('en');
  const now = new Date(2026, 2, 2, 9);
  // The second time on March 1 gets no label, and neither do null and unreadable values. Undefined
  // counts as `now`, March 2, and so begins "Today".
  const times = [
    new Date(2026, 2, 1, 8),
    null,
    new Date(2026, 2, 1, 23).getTime(),
    'soon',
    undefined,
  ];
  expect(dayDividerLabels(times, (time) => time, now)).toEqual([
    'Yesterday',
    null,
    null,
    null,
    'Today',
  ]);
});
