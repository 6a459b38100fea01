/*
 * Checks the English sentences built from feeds, with the time zone offset passed in so that the
 * results don't depend on the machine.
 */
import type { SourceFeed } from '@/api/data/connection';
import { datasetPassport, feedEveryText } from './passport';

// Fixes the language, as the expectations are literal English text.
jest.mock('@/i18n/locale', () => ({ getLocale: () => 'en' }));

// Each row holds a feed, minutes east of UTC and the first passport line. An unknown kind gives no
// lines at all, and month 13 fails the date check, so the text falls back to the number of days.
test.each<[Omit<SourceFeed, 'title'>, number, string | undefined]>([
  [{ kind: 'unknown' }, 0, undefined],
  [
    { windows: [{ days: 30, at_utc: '23:00', weekday: 6 }] },
    300,
    'Every Sunday at 04:00 we re-read the last 30 days',
  ],
  [
    { windows: [{ days: 1.4, at_utc: '1:15', weekday: 0 }] },
    -180,
    'Every Saturday at 22:15 we re-read the last day',
  ],
  [
    { windows: [{ days: 2, at_utc: '9:05' }] },
    300,
    'Every day at 14:05 we re-read the last 2 days',
  ],
  [
    { windows: [{ days: 2, every_minutes: 0, at_utc: '9:05' }] },
    0,
    'With every update we re-read the last 2 days',
  ],
  [{ history_since: '2021-03-05T00:00' }, 0, 'History since March 5, 2021'],
  [{ history_since: '2021-13-05', history_days: 351 }, 0, 'The source provides 1 year of history'],
  [{ history_days: 400 }, 0, 'The source provides 13 months of history'],
])('%j', (feed, offset, line) => {
  // Only the first line is compared, so a case should set just the fields behind that line.
  expect(datasetPassport({ title: '', ...feed }, offset)[0]).toBe(line);
});

test('a cadence is told in the largest unit that divides it', () => {
  expect([0, 90, 120, 1440, 20_160].map(feedEveryText)).toEqual([
    null,
    'Every 90 minutes',
    'Every 2 hours',
    'Once a day',
    'Every 2 weeks',
  ]);
});
