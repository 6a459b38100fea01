/*
 * Checks the health rules on small hand-made sources: the wording of a point's status, the
 * summary, the attention filter, the order of the groups and the choice of logo tiles. Two
 * factories fill in neutral defaults, so each case spells out just what it is about.
 */
import { t } from '@/i18n/translate';
import { systemFor } from '../catalogue/systemFor';
import {
  applyFilter,
  filtersVisible,
  pointStatusText,
  statusGroups,
  summarize,
  type HealthKind,
  type HealthSource,
} from './health';
import { fitLogoGroups, groupLogos } from './logoGroups';

// The expected texts are English, so the locale is pinned.
jest.mock('@/i18n/locale', () => ({ getLocale: () => 'en' }));

/**
 * The id doubles as key and plugin id, so two sources made with the same id count as one system
 * when logos are grouped.
 */
const source = (
  id: string,
  kind: HealthKind,
  fields: Partial<HealthSource> = {},
): HealthSource => ({
  key: id,
  pluginId: id,
  sys: systemFor({ id, title: id }),
  kind,
  percent: null,
  problem: null,
  label: null,
  ...fields,
});
const card = (id: string, sources: HealthSource[] | null) => ({
  id,
  name: id,
  city: null,
  currency: 'KZT',
  sources,
});

// 42.5 is rounded to 43. In the last case three sources need attention and the first "bad" one is
// named, which leaves "2 more"; the earlier "stale" one doesn't win.
test.each<[HealthSource[], string]>([
  [[], 'No sources connected'],
  [[source('A', 'ok'), source('B', 'sync', { percent: 42.5 })], 'Loading history: B · 43%'],
  [[source('A', 'sync'), source('B', 'stale')], 'Loading delayed: B'],
  [
    [
      source('A', 'stale'),
      source('B', 'bad', { problem: { kind: 'permission' } }),
      source('C', 'bad'),
    ],
    'Permission needed: B and 2 more',
  ],
])('a point’s status %#', (sources, text) => {
  expect(pointStatusText(sources, t, ({ name }) => name).text).toBe(text);
});

test('loading needs no attention, and the filter needs a problem among three points', () => {
  const [loading, late] = [[source('A', 'sync')], [source('B', 'stale')]];
  expect(summarize([loading, [], []])).toMatchObject({ level: 'ok', attention: 0, objects: 3 });
  expect(
    [
      [loading, [], []],
      [late, []],
      [late, [], []],
    ].map((points) => filtersVisible(summarize(points))),
  ).toEqual([false, false, true]);
});

// Groups go by severity, so point 4 precedes point 1, while the filter keeps the order of the
// cards. Null sources of point 2 are tolerated by both.
test('broken sources are listed before late ones, and only their points pass the filter', () => {
  const cards = [
    card('1', [source('A', 'stale'), source('B', 'ok')]),
    card('2', null),
    card('3', [source('C', 'sync')]),
    card('4', [source('D', 'bad')]),
  ];
  expect(statusGroups(cards)).toMatchObject({
    problems: [{ pointId: '4' }, { pointId: '1' }],
    sync: [{ pointId: '3' }],
  });
  expect(applyFilter(cards, 'attention').map(({ id }) => id)).toEqual(['1', '4']);
});

// With four tiles one is reserved for the "+N", leaving three: B and D by severity, then A as the
// leftmost "ok". They are shown in their original order, ABD, with C and E hidden.
test.each([
  [5, 'ABCDE', 0],
  [4, 'ABD', 2],
  [1, 'B', 4],
])('in %i tiles the least severe systems give way', (capacity, ids, hidden) => {
  // Six sources make five groups: the second B joins the first and turns it "bad", but keeps its
  // place.
  const groups = groupLogos([
    source('A', 'ok'),
    source('B', 'ok'),
    source('C', 'ok'),
    source('D', 'stale'),
    source('E', 'ok'),
    source('B', 'bad'),
  ]);
  const fitted = fitLogoGroups(groups, capacity);
  expect([fitted.shown.map(({ pluginId }) => pluginId).join(''), fitted.hidden]).toEqual([
    ids,
    hidden,
  ]);
});
