import { api } from '../client';
import { query } from '../path';

export const GEO_PAGE_SIZE = 50;

export type Country = { code: string; name: string };

export type Place = {
  id: string;
  name: string;
  region: string | null;
  country_code: string;
  population: number | null;
};

type PlaceSearch = { country: string; lang: string; q?: string; limit?: number; offset?: number };

/** Countries and their towns, in the given language. */
export const geo = {
  countries: (lang: string) => api<Country[]>('/geo/countries' + query({ lang })),

  places: ({ country, lang, q, limit = GEO_PAGE_SIZE, offset = 0 }: PlaceSearch) =>
    api<{ items: Place[]; next_offset: number | null }>(
      '/geo/places' + query({ country, lang, q: q?.trim(), limit, offset }),
    ),
};
