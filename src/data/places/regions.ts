/**
 * Finds the currency that goes with a country or a demo city, and formats a currency with its
 * sign. A city leads to its country, and a country to its currency through the main list, then the
 * extra one, and at last USD. Country codes are lower case here and currency codes upper case.
 */
export const COUNTRIES = [
  { code: 'kz', flag: '🇰🇿', currency: 'KZT' },
  { code: 'ru', flag: '🇷🇺', currency: 'RUB' },
  { code: 'uz', flag: '🇺🇿', currency: 'UZS' },
] as const;

export const CURRENCIES = [
  { code: 'KZT', sign: '₸' },
  { code: 'RUB', sign: '₽' },
  { code: 'UZS', sign: 'soʻm' },
  { code: 'KGS', sign: 'сом' },
  { code: 'AED', sign: 'د.إ' },
  { code: 'USD', sign: '$' },
] as const;

/**
 * Keys must be lower case, because `currencyForCountry` lowers the code before it looks here.
 */
export const EXTRA_COUNTRY_CURRENCIES: Readonly<Record<string, string>> = { ae: 'AED', kg: 'KGS' };

/** The cities of the offline demo. */
export const CITIES = [
  { id: 'almaty', name: 'Алматы', country: 'kz' },
  { id: 'astana', name: 'Астана', country: 'kz' },
  { id: 'shymkent', name: 'Шымкент', country: 'kz' },
  { id: 'karaganda', name: 'Караганда', country: 'kz' },
  { id: 'aktobe', name: 'Актобе', country: 'kz' },
  { id: 'moscow', name: 'Москва', country: 'ru' },
  { id: 'spb', name: 'Санкт-Петербург', country: 'ru' },
  { id: 'kazan', name: 'Казань', country: 'ru' },
  { id: 'tashkent', name: 'Ташкент', country: 'uz' },
  { id: 'samarkand', name: 'Самарканд', country: 'uz' },
] as const;

/**
 * 'KZ' gives KZT from the main list, 'AE' gives AED from the extra one, and 'fr' is in neither and
 * gives USD.
 */
export function currencyForCountry(country: string): string {
  const wanted = country.toLowerCase();
  const listed = COUNTRIES.find(({ code }) => code === wanted);
  return listed?.currency ?? EXTRA_COUNTRY_CURRENCIES[wanted] ?? 'USD';
}

/** @public The forms know the country of a picked place, so they need no city. */
export function currencyForCity(cityId: string | null | undefined, country: string): string {
  // A known city overrides `country`: 'tashkent' with 'kz' gives UZS. A null or unknown id falls
  // back to `country`.
  return currencyForCountry(CITIES.find(({ id }) => id === cityId)?.country ?? country);
}

/** "KZT · ₸", or the code alone when its sign is unknown. */
export function currencyLabel(currency: string): string {
  const sign = CURRENCIES.find(({ code }) => code === currency)?.sign;
  return sign ? `${currency} · ${sign}` : currency;
}
