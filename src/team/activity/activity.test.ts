/*
 * Checks how events become sessions, days and week counts, and how single events and dwell times
 * are worded. All cases count back from one fixed local time, so results don't depend on when the
 * tests run.
 */
import type { ActivityItem } from '@/api/organisation/activity';
import { setLocale } from '@/i18n/locale';
import { eventSubtitle, eventTitle, formatDwell } from './events';
import { groupSessions, groupSessionsByDay, weekVisits } from './sessions';

/**
 * Half past midnight on 10 March, as months count from 0. The late hour puts a day boundary inside
 * the short ranges used below.
 */
const now = new Date(2026, 2, 10, 0, 30);

function event(
  minutesAgo: number,
  kind = 'app_open',
  meta: ActivityItem['meta'] = null,
): ActivityItem {
  const occurred_at = new Date(now.getTime() - minutesAgo * 60_000).toISOString();
  // The id repeats the minutes, so an expected id of '35' means the event 35 minutes ago.
  return { id: `${minutesAgo}`, kind, occurred_at, subject_name: null, meta };
}

// The expected texts are English, so the locale has to be set first.
beforeAll(() => setLocale('en'));

test('a pause of over 30 minutes ends a session, even under a longer dwell time', () => {
  // The events are deliberately out of order, and the one dated 'soon' must vanish. From 35 to 5
  // minutes ago is exactly 30, which still joins; from 70 to 35 is 35, which splits, although the
  // 40-minute view would reach past the later event.
  const items = [
    event(5, 'ai_question'),
    event(70, 'dashboard_view', { seconds: 40 * 60 }),
    { ...event(1), occurred_at: 'soon' },
    event(35, 'push_open'),
    event(200),
  ];
  const sessions = groupSessions(items, now);
  expect(sessions).toMatchObject([
    {
      items: [{ id: '5' }, { id: '35' }],
      minutes: 30,
      eventCount: 1,
      counts: { chat: 1 },
      live: true,
    },
    { minutes: 40, counts: { dashboards: 1 }, live: false },
    { minutes: 0, eventCount: 0 },
  ]);
  // The newest one began before midnight.
  expect(groupSessionsByDay(sessions, now)).toMatchObject([
    { label: 'Yesterday', visits: 3, minutes: 70 },
  ]);
});

// With older pages left, a visit 6 days ago leaves the week open and the count inexact; one 8 days
// ago lies outside it and settles the count at 1.
test.each([
  [6, true, { count: 2, exact: false }],
  [6, false, { count: 2, exact: true }],
  [8, true, { count: 1, exact: true }],
])('oldest visit %i days ago, older pages: %s', (days, hasMore, visits) => {
  expect(weekVisits(groupSessions([event(0), event(days * 24 * 60)], now), hasMore, now)).toEqual(
    visits,
  );
});

// The cases sit on the unit borders. Zero parts are left out, and long times lose their seconds:
// 3599 is 59 min 59 s but reads "59 min", and 5430 drops its last 30 s.
test.each([
  [59, '59 s'],
  [60, '1 min'],
  [599, '9 min 59 s'],
  [3599, '59 min'],
  [3600, '1 h'],
  [5430, '1 h 30 min'],
])('%i seconds read %s', (seconds, text) => {
  expect(formatDwell(seconds)).toBe(text);
});

// An unknown period and negative seconds add nothing, which leaves a null subtitle. The kind
// 'constructor' is also a property that plain objects inherit, so it must get the general title
// and not a hit from a bare lookup.
test.each([
  [
    'dashboard_view',
    { period: 'week', seconds: 75 },
    'Viewed dashboard “untitled”',
    'week · 1 min 15 s',
  ],
  ['dashboard_view', { period: 'year', seconds: -5 }, 'Viewed dashboard “untitled”', null],
  ['constructor', { seconds: 75 }, 'Action in the app', null],
])('%s with %j', (kind, meta, title, subtitle) => {
  const item = event(0, kind, meta);
  expect([eventTitle(item), eventSubtitle(item)]).toEqual([title, subtitle]);
});
