/*
 * Pins down how items from the service become catalogue entries, and how the resulting list is
 * ordered and split. The first part runs one conversion per row of a table; the second sends four
 * items through the path from raw list to recommended and custom groups.
 */
import type { CatalogItem } from '@/api/data/catalog';
import { catalogEntries, splitCatalog, toSystemEntry } from './catalog';

// The id `constructor` and the category `toString` are names a plain object inherits, so that row
// would fail if the lookups used objects instead of Maps.
test.each<[string, CatalogItem, object]>([
  [
    'a known system keeps its built-in look but takes the category sent',
    { id: 'reviews_2gis', title: 'Reviews', category: 'ads' },
    { id: 'reviews_2gis', name: '2ГИС', bg: '#2AB748', catKey: 'onb.cat.ads' },
  ],
  [
    'an unknown one gets a plate from its title',
    { id: 'constructor', title: 'Till', category: 'toString' },
    { mark: 'Ti', bg: '#5B6B8C', logo: undefined, catKey: 'onb.cat.other', historyFrom: '' },
  ],
  [
    'the 1C file borrows only the logo',
    { id: 'onecdt', title: '1C file' },
    { name: '1C file', bg: '#5B6B8C', logo: expect.anything() },
  ],
  [
    'only the service decides what has a wizard',
    { id: 'gsheets', title: 'Sheets' },
    { custom: undefined },
  ],
  [
    'blank data sets are dropped',
    {
      id: 'x',
      title: 'X',
      datasets: [
        { title: ' ', summary: 'a' },
        { title: ' Sales ', summary: ' ' },
      ],
    },
    { datasets: [{ title: 'Sales', summary: null }] },
  ],
])('%s', (_, item, entry) => {
  // Compares just the fields named in the row.
  expect(toSystemEntry(item)).toMatchObject(entry);
});

test('the catalogue is ordered, and recommends by industry or by the default list', () => {
  // iiko has no order and counts as 1000, so it lands after 10, 20 and 30.
  const all = catalogEntries([
    { id: 'weather', title: 'Weather', order: 20 },
    { id: 'iiko', title: 'iiko', recommended_for: ['restaurants'] },
    { id: 'pgext', title: 'PG', order: 30, custom: 'pg', recommended_for: ['restaurants'] },
    { id: 'reviews_yandex', title: 'Reviews', order: 10 },
  ]);
  const ids = (systems: { id: string }[]) => systems.map(({ id }) => id);
  expect(ids(all)).toEqual(['reviews_yandex', 'weather', 'pgext', 'iiko']);
  // Also proves the id translation, as the default list says `reviews-yandex`.
  expect(ids(splitCatalog(all, null).recommended)).toEqual(['reviews_yandex', 'weather']);
  // `pgext` names the industry too, but a system with a wizard is kept out of the recommendations.
  expect(ids(splitCatalog(all, 'restaurants').recommended)).toEqual(['iiko']);
  expect(ids(splitCatalog(all, null).custom)).toEqual(['pgext']);
});
