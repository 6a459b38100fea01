/*
 * Checks how library items are grouped, filtered and laid out in rows, using one small catalogue.
 * The catalogue passes through toLibraryItems once, and the tests only read the resulting items.
 * Each row case is compared as one flat string, in which a heading appears as its section key and
 * a pair as two titles.
 */
import type { CatalogWidget } from '@/api/dashboards/liveWidgets';
import { toLibraryItems } from './libraryItem';
import {
  libraryFilters,
  libraryRows,
  librarySections,
  shownView,
  type LibraryView,
} from './librarySections';

/**
 * The title doubles as the widget id, so titles must differ within a dashboard for the item keys
 * to stay unique.
 */
const entry = (title: string, dashboard: string, more?: Partial<CatalogWidget>): CatalogWidget => ({
  widget_id: title,
  dashboard_id: dashboard,
  dashboard_name: dashboard,
  title,
  ...more,
});
/**
 * Requires the single source '1c'. Passing '1c' makes the item unavailable; 'unrelated' matches no
 * required source and leaves it available.
 */
const needs = (missing: string) => ({
  required_plugins: [{ id: '1c', title: '1C' }],
  missing_plugin_ids: [missing],
});

/**
 * 'Secret' is dropped because 'private' is not a visible dashboard, 'Waste' is hidden because its
 * dashboard is the target, and the topic 'unheard-of' falls back to 'other'.
 */
const items = toLibraryItems(
  [
    entry('Profit', 'a', needs('1c')),
    entry('Выручка', 'b', { description: 'по точкам' }),
    entry('Stock', 'a', needs('unrelated')),
    entry('Staff', 'a'),
    entry('Waste', 'here'),
    entry('Secret', 'private'),
    entry('Odd', 'system', { origin: 'system', topic: 'unheard-of' }),
    entry('Dishes', 'system', { origin: 'system', topic: 'menu' }),
  ],
  { targetDashboardId: 'here', visibleDashboardIds: new Set(['here', 'a', 'b']) },
);
const ALL: LibraryView = { tab: 'org', filterId: 'all', search: '' };

test.each<[string, Partial<LibraryView>, string]>([
  [
    'hidden first, unavailable last',
    {},
    'hidden | Waste - | dashboard:a | Stock Staff | Profit - | dashboard:b | Выручка -',
  ],
  ['topics in their order', { tab: 'system' }, 'topic:menu | Dishes - | topic:other | Odd -'],
  ['a filter', { filterId: 'hidden' }, 'hidden | Waste -'],
  ['a search across title and description', { search: ' выручка ПО ' }, 'dashboard:b | Выручка -'],
  ['nothing of an invisible dashboard', { search: 'secret' }, ''],
])('rows: %s', (_, view, expected) => {
  // An empty right-hand place prints as '-', so a section with an odd number of items ends in one.
  const rows = libraryRows(librarySections(items, { ...ALL, ...view })).map((row) =>
    'section' in row ? row.section.key : row.pair.map((item) => item?.title ?? '-').join(' '),
  );
  expect(rows.join(' | ')).toBe(expected);
});

test('the hidden chip comes last', () => {
  const ids = libraryFilters(items, 'org').map(({ id }) => id);
  expect(ids).toEqual(['all', 'dashboard:a', 'dashboard:b', 'hidden']);
});

test('a tab or filter without items gives way', () => {
  const templates = items.filter(({ origin }) => origin === 'system');
  expect(shownView(templates, { ...ALL, filterId: 'hidden' })).toEqual({ ...ALL, tab: 'system' });
});
