/*
 * Checks how a month is laid out in weeks, which days are disabled, picked or in a range, and when
 * a swipe turns the month. The day marks are read back as plain day numbers from one fixed month.
 */
import { type DayChoice, type MonthDay, monthWeeks } from './monthGrid';
import { swipedMonths } from './monthSwipe';

/**
 * Months count from zero here and in the day keys, so this is February and '2027-1-3' is its third
 * day.
 */
const FEBRUARY = [2027, 1] as const;

function daysThat(is: 'disabled' | 'picked' | 'inRange', choice: DayChoice) {
  const days = monthWeeks(...FEBRUARY, choice).flat();
  return days.flatMap((day: MonthDay | null) => (day?.[is] ? [day.day] : []));
}

// The last two columns are the number of weeks and of empty places before day 1. August 2027 has 6
// + 31 = 37 places, which takes six weeks.
test.each([
  ['February 2027 fills four weeks', 2027, 1, 4, 0],
  ['August 2027 begins on a Sunday', 2027, 7, 6, 6],
  ['February of a leap year', 2028, 1, 5, 1],
])('%s', (_, year, month, weeks, leading) => {
  const grid = monthWeeks(year, month, { mode: 'single', maxKey: '2030-0-1' });
  expect(grid).toHaveLength(weeks);
  expect(grid.flat().findIndex((day) => day?.day === 1)).toBe(leading);
  expect(grid.every((week) => week.length === 7)).toBe(true);
});

test('days outside the limits are disabled, the limits themselves are not', () => {
  const limits = { mode: 'single', minKey: '2027-1-3', maxKey: '2027-1-25' } as const;
  expect(daysThat('disabled', limits)).toEqual([1, 2, 26, 27, 28]);
  expect(daysThat('disabled', { mode: 'single', maxKey: '2027-1-27' })).toEqual([28]);
});

// A start of 30 December lies outside the grid, yet 1 and 2 February still count as between the
// ends.
test.each<[string, Partial<DayChoice>, number[], number[]]>([
  ['a lone start', { rangeStart: '2027-1-5' }, [5], []],
  ['both ends', { rangeStart: '2027-1-5', rangeEnd: '2027-1-8' }, [5, 8], [6, 7]],
  ['a range across months', { rangeStart: '2026-11-30', rangeEnd: '2027-1-3' }, [3], [1, 2]],
  ['a single day', { mode: 'single', selected: '2027-1-9', rangeStart: '2027-1-5' }, [9], []],
])('%s', (_, choice, picked, inRange) => {
  const whole: DayChoice = { mode: 'range', maxKey: '2027-11-31', ...choice };
  expect(daysThat('picked', whole)).toEqual(picked);
  expect(daysThat('inRange', whole)).toEqual(inRange);
});

// Travel beyond 40 or velocity beyond 800 is enough alone.
test.each([
  ['a throw to the left', -30, -900, 1],
  ['a throw to the left after a drag to the right', 60, -900, 1],
  ['a long drag to the right', 41, 0, -1],
  ['a short one', 39, 100, 0],
])('%s', (_, travel, velocity, months) => {
  expect(swipedMonths(travel, velocity)).toBe(months);
});
