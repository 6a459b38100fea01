/*
 * Supplies the countries and the pages of places, from the service when the API is enabled and
 * otherwise from built-in tables in the same shape. It also keeps the last picked country on the
 * device and loads it together with the country list.
 */
import { geo, type GeoCountry, type PlaceSearch } from '@/api/organisation/geo';
import { useLocale } from '@/i18n/locale';
import { t } from '@/i18n/translate';
import { useLoad } from '@/lib/async/useLoad';
import { matchesSearch } from '@/lib/searchText';
import { apiEnabled } from '@/platform/network/service';
import { createPersisted } from '@/platform/storage/persisted';
import { isCountryCode } from './countries';
import { CITIES, COUNTRIES } from './regions';

/** The country in which a place was last picked on this device. */
export const lastCountry = createPersisted<string | null>('pelmora.geo.lastCountry', {
  lifetime: 'device',
  plainText: true,
  fallback: null,
  // A stored 'fr' is read as 'FR'; a value that isn't two letters yields undefined.
  parse: (stored) => (isCountryCode(stored) ? stored.toUpperCase() : undefined),
});

/** Survives logout: the list is the same for everyone. */
const countriesByLanguage = new Map<string, GeoCountry[]>();

/** Ready only once `lastCountry` has been read too, so that the selected row never jumps. */
export function useGeoCountries(active: boolean) {
  const language = useLocale();
  return useLoad(active ? language : null, async () => {
    // Both are read at the same time, and the load fails if either does.
    const [countries, last] = await Promise.all([fetchCountries(language), lastCountry.load()]);
    return { countries, last };
  });
}

async function fetchCountries(language: string): Promise<GeoCountry[]> {
  // The codes are upper-cased because preselection and the place search compare them that way,
  // while the dictionary key takes the table's own spelling.
  if (!apiEnabled)
    return COUNTRIES.map(({ code }) => ({
      code: code.toUpperCase(),
      name: t(`onb.country.${code}`),
    }));
  const countries = countriesByLanguage.get(language) ?? (await geo.countries(language));
  // Reached only after success, so a failed request stores nothing and the next load asks again.
  countriesByLanguage.set(language, countries);
  return countries;
}

export async function fetchPlaces(search: PlaceSearch): ReturnType<typeof geo.places> {
  if (apiEnabled) return geo.places(search);
  const items = CITIES.filter(
    ({ country, name }) =>
      country.toUpperCase() === search.country && matchesSearch(name, search.q ?? ''),
  ).map(({ id, name }) => ({
    id,
    name,
    region: null,
    country_code: search.country,
    population: null,
  }));
  // All matches come at once, and the null offset stops `loadMore` from asking for another page.
  return { items, next_offset: null };
}
