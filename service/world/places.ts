import { say, type Language, type Phrase } from '../language.ts';

/** The towns that a point can stand in, the largest of each country first. */

type Place = { id: string; country: string; name: Phrase; region: Phrase; population: number };

const place = (
  country: string,
  id: string,
  population: number,
  name: Phrase,
  region: Phrase = name,
): Place => ({ id: `${country}-${id}`, country, name, region, population });

const PLACES = [
  place('KZ', 'almaty', 2_228_000, 'Алматы | Алматы | Алматы | Olmaota | Almaty | Almatı'),
  place('KZ', 'astana', 1_430_000, 'Астана | Астана | Астана | Ostona | Astana | Astana'),
  place('KZ', 'shymkent', 1_223_000, 'Шымкент | Шымкент | Чымкент | Chimkent | Shymkent | Çimkent'),
  place(
    'KZ',
    'karaganda',
    515_000,
    'Караганда | Қарағанды | Караганды | Qarag‘andi | Karaganda | Karaganda',
  ),
  place('KZ', 'aktobe', 560_000, 'Актобе | Ақтөбе | Актөбө | Aqto‘ba | Aktobe | Aktöbe'),
  place(
    'KZ',
    'taraz',
    428_000,
    'Тараз | Тараз | Тараз | Taroz | Taraz | Taraz',
    'Жамбылская область | Жамбыл облысы | Жамбыл облусу | Jambul viloyati | Jambyl Region | Jambıl Bölgesi',
  ),
  place('KZ', 'atyrau', 300_000, 'Атырау | Атырау | Атырау | Atirau | Atyrau | Atırav'),
  place(
    'KZ',
    'aktau',
    210_000,
    'Актау | Ақтау | Актоо | Oqtov | Aktau | Aktav',
    'Мангистау | Маңғыстау | Мангыстау | Mang‘istov | Mangystau | Mangıstav',
  ),
  place(
    'KZ',
    'oral',
    240_000,
    'Уральск | Орал | Орол | O‘ral | Oral | Oral',
    'Западный Казахстан | Батыс Қазақстан | Батыш Казакстан | G‘arbiy Qozog‘iston | West Kazakhstan | Batı Kazakistan',
  ),
  place(
    'KZ',
    'turkistan',
    220_000,
    'Туркестан | Түркістан | Түркстан | Turkiston | Turkistan | Türkistan',
  ),
  place('KG', 'bishkek', 1_145_000, 'Бишкек | Бішкек | Бишкек | Bishkek | Bishkek | Bişkek'),
  place('KG', 'osh', 340_000, 'Ош | Ош | Ош | O‘sh | Osh | Oş'),
  place(
    'KG',
    'karakol',
    84_000,
    'Каракол | Қаракөл | Каракол | Qoraqo‘l | Karakol | Karakol',
    'Иссык-Куль | Ыстықкөл | Ысык-Көл | Issiqko‘l | Issyk-Kul | Issık Göl',
  ),
  place('UZ', 'tashkent', 3_040_000, 'Ташкент | Ташкент | Ташкент | Toshkent | Tashkent | Taşkent'),
  place(
    'UZ',
    'samarkand',
    573_000,
    'Самарканд | Самарқан | Самарканд | Samarqand | Samarkand | Semerkant',
  ),
  place('UZ', 'bukhara', 290_000, 'Бухара | Бұхара | Бухара | Buxoro | Bukhara | Buhara'),
  place('UZ', 'fergana', 300_000, 'Фергана | Ферғана | Фергана | Farg‘ona | Fergana | Fergana'),
  place(
    'TR',
    'istanbul',
    15_650_000,
    'Стамбул | Стамбул | Стамбул | Istanbul | Istanbul | İstanbul',
  ),
  place('TR', 'ankara', 5_800_000, 'Анкара | Анкара | Анкара | Anqara | Ankara | Ankara'),
  place('TR', 'antalya', 2_690_000, 'Анталья | Анталья | Анталия | Antaliya | Antalya | Antalya'),
];

export function placeOf(id: string | null) {
  return PLACES.find((found) => found.id === id) ?? null;
}

export function countriesIn(language: Language) {
  const names = new Intl.DisplayNames([language], { type: 'region' });
  return [...new Set(PLACES.map(({ country }) => country))].map((code) => ({
    code,
    name: names.of(code) ?? code,
  }));
}

/** The places of a country whose name in any language begins with what was typed. */
export function findPlaces(country: string, typed: string, language: Language) {
  const wanted = typed.trim().toLowerCase();
  return PLACES.filter(
    (found) =>
      found.country === country.toUpperCase() &&
      found.name
        .toLowerCase()
        .split(' | ')
        .some((name) => name.startsWith(wanted)),
  ).map(({ id, name, region, population }) => ({
    id,
    name: say(name, language),
    region: say(region, language),
    country_code: country.toUpperCase(),
    population,
  }));
}
