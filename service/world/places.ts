/*
 * Holds a fixed list of towns in six languages and answers three questions about it: which town an
 * id means, which countries there are, and which towns match what somebody typed. `place` builds
 * the entries when the module loads, and nothing changes them afterwards. `placeOf` returns a raw
 * entry with its phrases, while `findPlaces` and `countriesIn` return names already put into the
 * language asked for.
 */
import { say, type Language, type Phrase } from '../language.ts';

/** The towns that a point can be in, the largest of each country first. */

type Place = { id: string; country: string; name: Phrase; region: Phrase; population: number };

/**
 * The id joins country and town, so 'KZ' and 'almaty' make KZ-almaty. Without a region of its own,
 * a town uses its name as the region too, as Almaty does; Taraz passes both.
 */
const place = (
  country: string,
  id: string,
  population: number,
  name: Phrase,
  region: Phrase = name,
): Place => ({ id: `${country}-${id}`, country, name, region, population });

/**
 * The order here is the order callers see, since neither the search nor the list of countries
 * sorts by population or name. Country codes must be in capitals, because `findPlaces` compares
 * them with an upper-cased code. Changing an id makes `placeOf` return null for anyone who still
 * holds the old one.
 */
const PLACES = [
  place('KZ', 'almaty', 2_228_000, {
    ru: 'Алматы',
    kk: 'Алматы',
    ky: 'Алматы',
    uz: 'Olmaota',
    en: 'Almaty',
    tr: 'Almatı',
  }),
  place('KZ', 'astana', 1_430_000, {
    ru: 'Астана',
    kk: 'Астана',
    ky: 'Астана',
    uz: 'Ostona',
    en: 'Astana',
    tr: 'Astana',
  }),
  place('KZ', 'shymkent', 1_223_000, {
    ru: 'Шымкент',
    kk: 'Шымкент',
    ky: 'Чымкент',
    uz: 'Chimkent',
    en: 'Shymkent',
    tr: 'Çimkent',
  }),
  place('KZ', 'karaganda', 515_000, {
    ru: 'Караганда',
    kk: 'Қарағанды',
    ky: 'Караганды',
    uz: 'Qaragʻandi',
    en: 'Karaganda',
    tr: 'Karaganda',
  }),
  place('KZ', 'aktobe', 560_000, {
    ru: 'Актобе',
    kk: 'Ақтөбе',
    ky: 'Актөбө',
    uz: 'Aqtoʻba',
    en: 'Aktobe',
    tr: 'Aktöbe',
  }),
  place(
    'KZ',
    'taraz',
    428_000,
    { ru: 'Тараз', kk: 'Тараз', ky: 'Тараз', uz: 'Taroz', en: 'Taraz', tr: 'Taraz' },
    {
      ru: 'Жамбылская область',
      kk: 'Жамбыл облысы',
      ky: 'Жамбыл облусу',
      uz: 'Jambul viloyati',
      en: 'Jambyl Region',
      tr: 'Jambıl Bölgesi',
    },
  ),
  place('KZ', 'atyrau', 300_000, {
    ru: 'Атырау',
    kk: 'Атырау',
    ky: 'Атырау',
    uz: 'Atirau',
    en: 'Atyrau',
    tr: 'Atırav',
  }),
  place(
    'KZ',
    'aktau',
    210_000,
    { ru: 'Актау', kk: 'Ақтау', ky: 'Актоо', uz: 'Oqtov', en: 'Aktau', tr: 'Aktav' },
    {
      ru: 'Мангистау',
      kk: 'Маңғыстау',
      ky: 'Мангыстау',
      uz: 'Mangʻistov',
      en: 'Mangystau',
      tr: 'Mangıstav',
    },
  ),
  place(
    'KZ',
    'oral',
    240_000,
    { ru: 'Уральск', kk: 'Орал', ky: 'Орол', uz: 'Oʻral', en: 'Oral', tr: 'Oral' },
    {
      ru: 'Западный Казахстан',
      kk: 'Батыс Қазақстан',
      ky: 'Батыш Казакстан',
      uz: 'Gʻarbiy Qozogʻiston',
      en: 'West Kazakhstan',
      tr: 'Batı Kazakistan',
    },
  ),
  place('KZ', 'turkistan', 220_000, {
    ru: 'Туркестан',
    kk: 'Түркістан',
    ky: 'Түркстан',
    uz: 'Turkiston',
    en: 'Turkistan',
    tr: 'Türkistan',
  }),
  place('KG', 'bishkek', 1_145_000, {
    ru: 'Бишкек',
    kk: 'Бішкек',
    ky: 'Бишкек',
    uz: 'Bishkek',
    en: 'Bishkek',
    tr: 'Bişkek',
  }),
  place('KG', 'osh', 340_000, { ru: 'Ош', kk: 'Ош', ky: 'Ош', uz: 'Oʻsh', en: 'Osh', tr: 'Oş' }),
  place(
    'KG',
    'karakol',
    84_000,
    { ru: 'Каракол', kk: 'Қаракөл', ky: 'Каракол', uz: 'Qoraqoʻl', en: 'Karakol', tr: 'Karakol' },
    {
      ru: 'Иссык-Куль',
      kk: 'Ыстықкөл',
      ky: 'Ысык-Көл',
      uz: 'Issiqkoʻl',
      en: 'Issyk-Kul',
      tr: 'Issık Göl',
    },
  ),
  place('UZ', 'tashkent', 3_040_000, {
    ru: 'Ташкент',
    kk: 'Ташкент',
    ky: 'Ташкент',
    uz: 'Toshkent',
    en: 'Tashkent',
    tr: 'Taşkent',
  }),
  place('UZ', 'samarkand', 573_000, {
    ru: 'Самарканд',
    kk: 'Самарқан',
    ky: 'Самарканд',
    uz: 'Samarqand',
    en: 'Samarkand',
    tr: 'Semerkant',
  }),
  place('UZ', 'bukhara', 290_000, {
    ru: 'Бухара',
    kk: 'Бұхара',
    ky: 'Бухара',
    uz: 'Buxoro',
    en: 'Bukhara',
    tr: 'Buhara',
  }),
  place('UZ', 'fergana', 300_000, {
    ru: 'Фергана',
    kk: 'Ферғана',
    ky: 'Фергана',
    uz: 'Fargʻona',
    en: 'Fergana',
    tr: 'Fergana',
  }),
  place('RU', 'moscow', 13_150_000, {
    ru: 'Москва',
    kk: 'Мәскеу',
    ky: 'Москва',
    uz: 'Moskva',
    en: 'Moscow',
    tr: 'Moskova',
  }),
  place('RU', 'petersburg', 5_600_000, {
    ru: 'Санкт-Петербург',
    kk: 'Санкт-Петербург',
    ky: 'Санкт-Петербург',
    uz: 'Sankt-Peterburg',
    en: 'Saint Petersburg',
    tr: 'Sankt Petersburg',
  }),
  place(
    'RU',
    'novosibirsk',
    1_634_000,
    {
      ru: 'Новосибирск',
      kk: 'Новосибирск',
      ky: 'Новосибирск',
      uz: 'Novosibirsk',
      en: 'Novosibirsk',
      tr: 'Novosibirsk',
    },
    {
      ru: 'Новосибирская область',
      kk: 'Новосибирск облысы',
      ky: 'Новосибирск облусу',
      uz: 'Novosibirsk viloyati',
      en: 'Novosibirsk Region',
      tr: 'Novosibirsk Bölgesi',
    },
  ),
  place(
    'RU',
    'kazan',
    1_318_000,
    { ru: 'Казань', kk: 'Қазан', ky: 'Казан', uz: 'Qozon', en: 'Kazan', tr: 'Kazan' },
    {
      ru: 'Татарстан',
      kk: 'Татарстан',
      ky: 'Татарстан',
      uz: 'Tatariston',
      en: 'Tatarstan',
      tr: 'Tataristan',
    },
  ),
  place('TR', 'istanbul', 15_650_000, {
    ru: 'Стамбул',
    kk: 'Стамбул',
    ky: 'Стамбул',
    uz: 'Istanbul',
    en: 'Istanbul',
    tr: 'İstanbul',
  }),
  place('TR', 'ankara', 5_800_000, {
    ru: 'Анкара',
    kk: 'Анкара',
    ky: 'Анкара',
    uz: 'Anqara',
    en: 'Ankara',
    tr: 'Ankara',
  }),
  place('TR', 'antalya', 2_690_000, {
    ru: 'Анталья',
    kk: 'Анталья',
    ky: 'Анталия',
    uz: 'Antaliya',
    en: 'Antalya',
    tr: 'Antalya',
  }),
];

/**
 * Accepts null so that a caller with no place chosen can ask without a check of its own; null and
 * an unknown id both give null. The match is exact, so kz-almaty does not find KZ-almaty.
 */
export function placeOf(id: string | null) {
  return PLACES.find((found) => found.id === id) ?? null;
}

/**
 * The countries come from the towns themselves, so a town in a new country adds that country here
 * with no other change.
 */
export function countriesIn(language: Language) {
  // The names of countries come from the runtime's own language data, so they are not kept in the
  // list above.
  const names = new Intl.DisplayNames([language], { type: 'region' });
  // A Set keeps the order of first appearance, which gives KZ, KG, UZ, RU, TR. The code stands in
  // where the runtime has no name for it.
  return [...new Set(PLACES.map(({ country }) => country))].map((code) => ({
    code,
    name: names.of(code) ?? code,
  }));
}

/** The places of a country whose name in any language begins with what was typed. */
export function findPlaces(country: string, typed: string, language: Language) {
  // Nothing typed, or only spaces, leaves an empty string, which every name begins with, so the
  // whole country is listed.
  const wanted = typed.trim().toLowerCase();
  // Names are tried in every language, whatever the caller's own: "Мәс" finds Moscow for an
  // English reader, who gets "Moscow" back. Only the beginning of the name counts, and regions are
  // not searched, so "Jambyl" does not find Taraz. The country may come in small letters, and one
  // without towns gives an empty array.
  return PLACES.filter(
    (found) =>
      found.country === country.toUpperCase() &&
      Object.values(found.name).some((name) => name.toLowerCase().startsWith(wanted)),
  ).map(({ id, name, region, population }) => ({
    id,
    name: say(name, language),
    region: say(region, language),
    country_code: country.toUpperCase(),
    population,
  }));
}
