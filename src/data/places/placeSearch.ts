/*
 * Searches for places page by page and ignores replies that have been overtaken. The hook's effect
 * calls `start` for each new query and `stop` before the next one or on unmount. `start` sets a
 * timer for `loadFirst`, whose page replaces the rows, and `loadMore` appends the pages after it.
 * All of them write to one store and share one request guard, so just the newest request may
 * change the result.
 */
import { useEffect, useState } from 'react';
import type { GeoPlace } from '@/api/organisation/geo';
import { useLocale } from '@/i18n/locale';
import { createLatestRequest } from '@/lib/async/latestRequest';
import { patchStore } from '@/lib/state/patchStore';
import { createStore, useStoreValue } from '@/lib/state/store';
import { fetchPlaces } from './geoSource';

export const PLACES_SEARCH_DEBOUNCE_MS = 250;

type Query = { country: string; lang: string; q: string };

type PlaceSearchState = {
  /** Those of the previous query stay while a new one loads. */
  items: GeoPlace[];
  /**
   * Null when there is no further page to ask for.
   */
  nextOffset: number | null;
  /** Of the first page. */
  status: 'loading' | 'ready' | 'error';
  more: 'idle' | 'loading' | 'failed';
  /** Counts the first pages received. */
  generation: number;
};

export function useGeoPlaces(country: string, text: string) {
  const lang = useLocale();
  const q = text.trim();
  // Created once per mounted component, so its functions stay the same and the effect runs again
  // only for a new query.
  const [search] = useState(() => createPlaceSearch(fetchPlaces));
  useEffect(() => {
    search.start({ country, lang, q });
    return search.stop;
  }, [search, country, lang, q]);
  const state = useStoreValue(search);
  return { ...state, loadMore: search.loadMore, retry: search.retry };
}

export function createPlaceSearch(fetch: typeof fetchPlaces) {
  const state = createStore<PlaceSearchState>({
    items: [],
    nextOffset: null,
    status: 'loading',
    more: 'idle',
    generation: 0,
  });
  const patch = (fields: Partial<PlaceSearchState>) => patchStore(state, fields);
  const requests = createLatestRequest();
  // Kept after `stop`, so that `start` can compare with it and `retry` can repeat it.
  let asked: Query | null = null;
  let timer: ReturnType<typeof setTimeout> | undefined;

  function stop() {
    // The timer covers a request that hasn't been sent yet, and `drop` one that is already on its
    // way.
    clearTimeout(timer);
    requests.drop();
  }

  function start(query: Query) {
    stop();
    // Rows stay during a new search in the same country and language. After a change of either
    // they would belong to another list, so they are cleared.
    const sameScope = asked?.country === query.country && asked.lang === query.lang;
    asked = query;
    // `more` is reset because a dropped `loadMore` never does so itself, and a lasting 'loading'
    // would block further pages.
    patch({ status: 'loading', more: 'idle', ...(!sameScope && { items: [] }) });
    timer = setTimeout(() => void loadFirst(query), query.q ? PLACES_SEARCH_DEBOUNCE_MS : 0);
  }

  async function loadFirst(query: Query) {
    const isLatest = requests.begin();
    const page = await fetch({ ...query, offset: 0 }).catch(() => null);
    // Checked before the failure, so that an overtaken request can't show its error either.
    if (!isLatest()) return;
    if (!page) return patch({ status: 'error', items: [], nextOffset: null });
    patch({
      status: 'ready',
      items: page.items,
      nextOffset: page.next_offset,
      generation: state.get().generation + 1,
    });
  }

  async function loadMore() {
    const { status, more, nextOffset, items } = state.get();
    // A 'failed' state is let through, which allows `retry` to ask for the same offset again.
    if (!asked || status !== 'ready' || more === 'loading' || nextOffset === null) return;
    const isLatest = requests.begin();
    patch({ more: 'loading' });
    const page = await fetch({ ...asked, offset: nextOffset }).catch(() => null);
    if (!isLatest()) return;
    if (!page) return patch({ more: 'failed' });
    // Pages may overlap: with 1, 2 and 3 shown, a page of 3 and 4 adds only 4.
    const shown = new Set(items.map(({ id }) => id));
    patch({
      more: 'idle',
      nextOffset: page.next_offset,
      items: [...items, ...page.items.filter(({ id }) => !shown.has(id))],
    });
  }

  function retry() {
    if (asked && state.get().status === 'error') start(asked);
    else void loadMore();
  }

  return { get: state.get, subscribe: state.subscribe, start, stop, loadMore, retry };
}
