/*
 * Checks that revenue adds up across kinds of period and that a period is compared with the right
 * days. The sums go through `readFigures` with all the restaurants' venues, the comparisons
 * through `createPeriod` alone, and a fixed clock keeps both repeatable.
 */
import { readFigures } from './figures.ts';
import { createPeriod, requestedDays, type PeriodType } from './period.ts';
import { RESTAURANTS } from './restaurants.ts';
import { sum } from './venueDay.ts';

/**
 * In the restaurants' time this is 15:00 on a Wednesday, so today counts up to the minimum hour,
 * 16.
 */
const NOW = Date.parse('2026-07-29T10:00:00Z');
const VENUES = RESTAURANTS.venues.map(({ pointId }) => pointId);

function revenueOf(type: PeriodType, target: string, end: string | null = null) {
  // `target` is passed twice, as a custom period reads `start` and the others read `target`.
  const asked = requestedDays(type, { target, start: target, end }, NOW);
  const figures = readFigures(RESTAURANTS, VENUES, asked, NOW, 'en');
  return sum(figures?.days ?? [], ({ revenue }) => revenue);
}

test('a week, a month and a range are the sums of their days', () => {
  const day = (number: number) => `2026-07-${String(number).padStart(2, '0')}`;
  const daily = Array.from({ length: 29 }, (_, index) => revenueOf('day', day(index + 1)));
  const total = (from: number, to: number) => sum(daily.slice(from - 1, to), (value) => value);
  expect(revenueOf('week', day(22))).toBe(total(20, 26));
  // The week and the month are under way: they end with today's figures so far.
  expect(revenueOf('week', day(31))).toBe(total(27, 29));
  expect(revenueOf('month', day(31))).toBe(total(1, 29));
  expect(revenueOf('custom', day(9), day(11))).toBe(total(9, 11));
});

test.each([
  ['a day with that weekday a week ago', 'day', '2026-07-14', '2026-07-07', 1],
  ['a whole month with the whole one before', 'month', '2026-03-31', '2026-02-01', 28],
  ['a month under way with as much of the one before', 'month', '2026-07-31', '2026-06-01', 29],
  ['ten days with the same weekdays two weeks ago', 'custom', '2026-07-10', '2026-06-26', 10],
] as const)('compares %s', (_, type, start, from, length) => {
  // These ten days round up to two weeks, so 10 July goes back 14 days to 26 June.
  const end = type === 'custom' ? '2026-07-19' : null;
  const { before } = createPeriod(requestedDays(type, { target: start, start, end }, NOW), NOW);
  expect(before).toHaveLength(length);
  expect(before[0]?.day).toBe(from);
});
