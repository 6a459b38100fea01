/*
 * Finds cities by typed text and creates missing ones, either from a name and a country or from a
 * candidate's id. Both creations post to the same address and are marked as repeatable.
 */
import { api } from '../client';
import { query } from '../path';
import { id, shape, text } from '../reply';

export type CityRecord = { id: string; name: string };

export const cities = {
  search: (q: string, country?: string) => api<CityRecord[]>('/cities/' + query({ q, country })),

  create: (name: string, country: string) =>
    api<CityRecord>('/cities/', { method: 'POST', body: { name, country }, repeats: true }),

  async suggest(q: string, { limit, language }: { limit?: number; language?: string } = {}) {
    const suggested = await api<{ items: CityRecord[] }>(
      '/cities/suggest' + query({ q, limit, language }),
    );
    // Unwraps the reply, so that callers get a bare list as they do from `search`.
    return suggested.items;
  },

  /** Makes a city of a place that `geo.places` gave. */
  createFromCandidate: (candidateId: string) =>
    api('/cities/', { method: 'POST', body: { candidate_id: candidateId }, repeats: true }).then(
      shape<CityRecord>({ id, name: text }),
    ),
};
