/*
 * Lists countries and, page by page, the places of one country, with names in the language asked
 * for. Replies pass through the readers before a caller gets them.
 */
import { api } from '../client';
import { query } from '../path';
import { id, listOf, numberOrNull, shape, text, textOrNull } from '../reply';

export const GEO_PAGE_SIZE = 50;

export type GeoCountry = { code: string; name: string };

export type GeoPlace = {
  id: string;
  name: string;
  region: string | null;
  country_code: string;
  population: number | null;
};

export type PlaceSearch = {
  country: string;
  lang: string;
  q?: string;
  limit?: number;
  offset?: number;
};

const readCountry = shape<GeoCountry>({ code: id, name: id });
const readPlace = shape<GeoPlace>({ id, name: id, region: textOrNull, country_code: text });

/** Countries and their towns, in the given language. */
export const geo = {
  countries: (lang: string) => api('/geo/countries' + query({ lang })).then(listOf(readCountry)),

  // A `q` of spaces is trimmed to an empty string and leaves the query, which then lists the
  // country's places unfiltered. For the following page, pass the reply's `next_offset` as
  // `offset`.
  places: ({ country, lang, q, limit = GEO_PAGE_SIZE, offset = 0 }: PlaceSearch) =>
    api('/geo/places' + query({ country, lang, q: q?.trim(), limit, offset })).then(
      shape({ items: listOf(readPlace), next_offset: numberOrNull }),
    ),
};
