/*
 * Checks the conversions between dates and day keys, the Sunday that ends a week, and the count of
 * days where the clocks change.
 */
import { runInThisContext } from 'node:vm';
import {
  calendarDaysAgo,
  currentPeriodAnchors,
  dateFromKey,
  dayKey,
  dayKeyOrd,
  keyFromDate,
  weekEndAnchor,
} from './dayKey';

test('a key names its day, and its number sorts across months', () => {
  const key = dayKey(2025, 0, 31);
  expect(key).toBe('2025-0-31');
  expect(dateFromKey(key)).toEqual(new Date(2025, 0, 31));
  expect(keyFromDate(new Date(2025, 0, 31, 23, 59))).toBe(key);
  // The months count from 0: 20250031 for 31 January is below 20250101 for 1 February.
  expect(dayKeyOrd(key)).toBeLessThan(dayKeyOrd('2025-1-1'));
});

// A Sunday has index 6 and adds no days. Monday 29 December adds 6, and `Date` turns the 35th into
// 4 January.
test.each([
  ['a Sunday ends its own week', new Date(2025, 7, 31, 22), { y: 2025, m: 7, d: 31 }],
  ['a Monday begins one', new Date(2025, 8, 1), { y: 2025, m: 8, d: 7 }],
  ['a week across the year', new Date(2025, 11, 29), { y: 2026, m: 0, d: 4 }],
])('%s', (_, date, sunday) => {
  expect(weekEndAnchor(date)).toEqual(sunday);
  expect(currentPeriodAnchors(date).weekEnd).toEqual(sunday);
});

describe('where clocks change', () => {
  // Jest gives each test file a copy of `process.env`, but `Date` reads the real one.
  const environment: NodeJS.ProcessEnv = runInThisContext('process.env');
  const zone = environment.TZ;
  beforeAll(() => void (environment.TZ = 'Europe/Berlin'));
  afterAll(() => {
    if (zone === undefined) delete environment.TZ;
    else environment.TZ = zone;
  });

  test.each([
    ['23 hours', '2025-03-29T23:00', '2025-03-31T01:00', 2],
    ['25 hours', '2025-10-26T00:00', '2025-10-27T00:00', 1],
  ])('a day of %s counts as one', (_, date, now, days) => {
    // Proves that the time zone took effect; without it the cases below could pass on days of 24
    // hours.
    expect(new Date(2025, 6, 1).getTimezoneOffset()).toBe(-120);
    // The midnights of 29 and 31 March are 47 hours apart, or 1.96 days, which rounds to 2.
    expect(calendarDaysAgo(new Date(date), new Date(now))).toBe(days);
  });
});
