/*
 * Checks the icon catalogue against its real data: search ranking, names by language, categories,
 * legacy names and the place of each picture in its sprite sheet. The cases name icons by id and
 * turn them into numbers, so they don't depend on the order of the catalogue.
 */
import { DICT } from '@/i18n/dictionary';
import { GLYPH_PATHS } from '../avatars/glyphPaths';
import { spritePlace } from '../sprites/spritePlace';
import { AGENT_ICON_IDS, ICON_COUNT, iconNumber, isAssignmentIcon } from './agentIcons';
import { iconCategories } from './iconCategories';
import { iconName } from './iconNames';
import { sameWord, searchIcons } from './iconSearch';

const found = (query: string) => searchIcons(query)?.map((n) => AGENT_ICON_IDS[n]);

test('search ranks a whole name first, then its start, then tags', () => {
  const suns = found(' СОЛНЦЕ ') ?? [];
  const places = ['sun', 'sun_behind_cloud', 'sunrise'].map((id) => suns.indexOf(id));
  expect(places[0]).toBe(0);
  // An id that wasn't found has place -1, which sorts before 0, so a missing icon fails here too.
  expect(places).toEqual([...places].sort((a, b) => a - b));
});

test('search treats ё as е, reads English, and tells a blank query from a miss', () => {
  expect(found('мёд')).toEqual(found('мед'));
  expect(found('pizza')).toContain('pizza');
  expect(found('   ')).toBeUndefined();
  expect(found('qqqq')).toEqual([]);
  expect(found('а')).toHaveLength(400);
});

test.each([
  ['продажи', 'bar_chart'],
  ['Отчёт', 'bar_chart'],
  ['выручка', 'chart_increasing'],
  ['склад', 'package'],
  ['официант', 'bust_in_silhouette'],
  // Also inside the Russian for "teacher" and "victory".
  ['еда', 'fork_and_knife_with_plate'],
  ['sales', 'bar_chart'],
  ['revenue', 'chart_increasing'],
  ['menu', 'fork_and_knife_with_plate'],
])('the search for "%s" starts with what the business calls so: %s', (query, id) => {
  // Only the first three places count; their order among themselves is free.
  expect(found(query)?.slice(0, 3)).toContain(id);
});

test.each([
  ['выручка', 'выручки', true],
  ['касса', 'кассы', true],
  ['кофе', 'кофейня', false],
  ['ab', 'abc', false],
])('%s and %s are the same word: %s', (a, b, same) => {
  expect(sameWord(a, b)).toBe(same);
});

// Kazakh is expected to show the English name, and Turkish to capitalise "i" as "İ".
test('names are capitalised by the rules of the language', () => {
  const n = iconNumber('ice_cream');
  expect([iconName(n, 'ru'), iconName(n, 'kk'), iconName(n, 'tr')]).toEqual([
    'Мороженое',
    'Ice cream',
    'İce cream',
  ]);
});

test('categories have titles, and the selected icon leads "fit" once', () => {
  const trophy = iconNumber('trophy');
  const categories = iconCategories(trophy);
  const fit = categories[0]?.ids ?? [];
  // The trophy is also one of the fixed "fit" icons, so it would appear twice if duplicates
  // weren't removed.
  expect([fit.indexOf(trophy), fit.lastIndexOf(trophy)]).toEqual([0, 0]);
  expect(categories.filter(({ key, ids }) => !DICT[`agent.iconCat.${key}`] || !ids.length)).toEqual(
    [],
  );
  // The slice takes the nine categories just before "all"; an icon that belongs to no big group
  // would make the total too small.
  expect(categories.slice(-10, -1).flatMap(({ ids }) => ids)).toHaveLength(ICON_COUNT);
});

test('every glyph name resolves as a legacy icon', () => {
  // Filtering, rather than testing one by one, makes a failure list the glyph names that lack a
  // legacy entry.
  expect(Object.keys(GLYPH_PATHS).filter((name) => !isAssignmentIcon(name))).toEqual([]);
});

test.each([
  [17, 30, { width: 120, height: 120, left: -30, top: -0 }],
  [7, 68, { width: 136, height: 136, left: -68, top: -68 }],
])('icon %i at size %i sits in its sheet', (n, size, frame) => {
  // Icon 17 at size 30 fits a sheet of 4 × 4: it is second in the second sheet, one column in. Its
  // top is written `-0` because `toEqual` tells that from `0`.
  expect(spritePlace(n, size).frame).toEqual(frame);
});

test.each([36, 52, 53])('the sheets for size %i end with the catalogue', (size) => {
  expect(spritePlace(ICON_COUNT - 1, size).load?.()).toBeDefined();
  // The last sheet may be partly filled, so the miss is tried well past the last icon.
  expect(spritePlace(ICON_COUNT + 16, size).load).toBeUndefined();
});
