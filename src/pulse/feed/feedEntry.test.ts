/*
 * Checks how feed entries get their group, time label and body, and how they are split into
 * blocks. The date tests share one fixed `now`, so they don't depend on the day they run.
 */
import { setLocale } from '@/i18n/locale';
import type { FeedItem } from '@/session/feedItem';
import {
  feedEntries,
  feedSections,
  type PulseFeedEntry,
  pulseFeedGroupForDate,
  pulseFeedTimestampLabel,
} from './feedEntry';

/**
 * Months count from 0, so this is 20 March at 15:00 local time. The date strings below have no
 * offset and are read as local time too, which keeps the day limits right in any time zone.
 */
const now = new Date(2026, 2, 20, 15);

// The limits are calendar days, not hours: 14 March is the sixth day back and still `week`, one
// second earlier is `earlier`. A later day and an unreadable date give null.
test.each([
  ['2026-03-21T00:00:00', null],
  ['2026-03-20T00:00:00', 'today'],
  ['2026-03-19T23:59:59', 'week'],
  ['2026-03-14T00:00:00', 'week'],
  ['2026-03-13T23:59:59', 'earlier'],
  ['soon', null],
])('%s belongs to %s', (created, group) => {
  expect(pulseFeedGroupForDate(created, now)).toBe(group);
});

// The pattern leaves the month's wording open and checks the day, the year when it differs, and
// the time.
test.each([
  ['2026-03-20T08:30:00', /^08:30$/],
  ['2026-03-14T08:30:00', /^\D*14\D* · 08:30$/],
  ['2025-12-31T08:30:00', /31.*2025 · 08:30$/],
])('the label of %s', (created, label) => {
  expect(pulseFeedTimestampLabel(created, '08:30', now)).toMatch(label);
});

test.each([
  ['running', 'en', 'Preparing your presentation'],
  ['unavailable', 'en', 'Presentation unavailable'],
  ['unavailable', 'ru', 'Презентация недоступна'],
] as const)('a report whose preparation is %s, in %s', (status, locale, body) => {
  setLocale(locale);
  const item = { kind: 'ai_report', createdAt: now.toISOString(), preparation: { status } };
  expect(feedEntries([item as FeedItem], now)[0]).toMatchObject({ body });
});

test('a new entry on top leaves every other in its block', () => {
  // Ids count down, so the newest entry comes first and the oldest is always `1`, as if entries
  // were added on top.
  const blocksOf = (count: number) => {
    const entries = Array.from({ length: count }, (_, at) => ({
      id: `${count - at}`,
      group: 'week',
    }));
    return feedSections(entries as PulseFeedEntry[]).flatMap(({ blocks }) =>
      blocks.flatMap(({ key, start, rows }) =>
        rows.map(({ id }, at) => ({ id, key, at: start + at })),
      ),
    );
  };
  // With the new entry dropped, every older row must keep its block key and only move down by one;
  // a changed key would mount its block anew.
  expect(blocksOf(41).slice(1)).toEqual(blocksOf(40).map((row, at) => ({ ...row, at: at + 1 })));
  expect(blocksOf(41)).toHaveLength(41);
});
