/*
 * Checks the country filter, the choice of the first country and the paged place search. The
 * search tests run on fake timers and a fake source whose replies stay pending until the test
 * settles them. A test therefore decides both how long typing pauses and in which order replies
 * arrive.
 */
import type { GeoPlace } from '@/api/organisation/geo';
import { filterCountries, pickInitialCountry } from './countries';
import type { fetchPlaces } from './geoSource';
import { createPlaceSearch } from './placeSearch';

const countries = [
  { code: 'PE', name: 'Peru' },
  { code: 'RU', name: 'Россия' },
  { code: 'KZ', name: 'Зелёная' },
];

// For ' RU ' the matching code comes before Peru, which merely contains "ru". 'зеле' has to find
// 'Зелёная', so ё counts as е.
test('countries are found by code or start first, and preselected by the first listed candidate', () => {
  const found = (query: string) => filterCountries(countries, query).map(({ code }) => code);
  expect(found(' RU ')).toEqual(['RU', 'PE']);
  expect(found('зеле')).toEqual(['KZ']);
  // Null and 'xx' match no country and are passed over, so 'kz' wins in spite of its case.
  expect(pickInitialCountry(countries, [null, 'xx', 'kz', 'RU'])).toBe('KZ');
});

describe('the place search', () => {
  beforeEach(() => jest.useFakeTimers());
  afterEach(() => jest.useRealTimers());

  function setUp() {
    type Page = Awaited<ReturnType<typeof fetchPlaces>>;
    const calls: {
      q?: string;
      offset?: number;
      resolve: (page: Page) => void;
      reject: () => void;
    }[] = [];
    const search = createPlaceSearch(
      ({ q, offset }) =>
        new Promise((resolve, reject) => calls.push({ q, offset, resolve, reject })),
    );
    return {
      search,
      calls,
      shown: () =>
        search
          .get()
          .items.map(({ id }) => id)
          .join(''),
      async type(q: string, waitMs: number) {
        search.start({ country: 'KZ', lang: 'ru', q });
        await jest.advanceTimersByTimeAsync(waitMs);
      },
      async answer(index: number, ids: string, next_offset: number | null) {
        calls[index]?.resolve({ items: [...ids].map((id) => ({ id }) as GeoPlace), next_offset });
        // Advancing by zero lets the promise callbacks of the reply run without using up any of
        // the typing pause.
        await jest.advanceTimersByTimeAsync(0);
      },
    };
  }

  test('waits for a pause in typing and drops the replies that it has overtaken', async () => {
    const { calls, type, answer, shown } = setUp();
    await type('', 0);
    // The next key comes 1 ms before the 250 ms pause is over, so 'a' must never be asked for. The
    // empty query goes out at once.
    await type('a', 249);
    await type('al', 250);
    expect(calls.map(({ q }) => q)).toEqual(['', 'al']);
    await answer(1, 'new', null);
    await answer(0, 'old', null);
    expect(shown()).toBe('new');
  });

  test('asks for a failed page again, and adds only places that are not shown yet', async () => {
    const { search, calls, type, answer, shown } = setUp();
    await type('', 0);
    await answer(0, 'ab', 7);
    const failing = search.loadMore();
    // This call comes while the page is still loading and must not send a second request, or the
    // offsets below would hold another 7.
    void search.loadMore();
    calls[1]?.reject();
    await failing;
    expect(search.get().more).toBe('failed');
    search.retry();
    await answer(2, 'bc', null);
    expect(calls.map(({ offset }) => offset)).toEqual([0, 7, 7]);
    expect(shown()).toBe('abc');
  });
});
