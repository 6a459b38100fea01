import { useEffect, useEffectEvent, useState } from 'react';
import { createLatestRequest } from '@/lib/async/latestRequest';
import { useLoad } from '@/lib/async/useLoad';
import { serviceNow } from '@/lib/calendar/serviceClock';
import { sameJson } from '@/lib/state/store';
import { apiEnabled } from '@/platform/network/service';
import { useScreenFocused } from '@/ui/navigation/screenFocus';
import { useForegroundReload } from '@/ui/timing/appActive';
import { freshBindingLists, loadBindingLists } from './bindingLists';
import { flattenPointConnections, groupOrgConnections, pointIdsOf } from './pointConnection';
import { getConnectionsRevision, useConnectionsRevision } from './revision';

export const STALE_AFTER_MS = 30_000;

/** An organisation's bindings by point, without paused ones; null until loaded. A failed reload is silent. */
export function useOrgConnections(orgId: string | null) {
  const { lists, failed, ...load } = useBindings(orgId);
  const data = lists ? groupOrgConnections(lists.systems, lists.progress) : null;
  return { ...load, data, error: failed && !lists };
}

/** One point's bindings, paused ones included. Without a point, those of the point that `bindingId` serves. */
export function useLivePointConnections(
  orgId: string | null,
  pointId: string | undefined,
  bindingId?: string,
) {
  const { lists, failed, ...load } = useBindings(orgId);
  const { systems = [], progress = [] } = lists ?? {};
  const binding = systems.flatMap(({ bindings }) => bindings).find(({ id }) => id === bindingId);
  const shownPointId = pointId ?? (binding && pointIdsOf(binding)[0]) ?? '';
  const items = flattenPointConnections(systems, progress, shownPointId);
  return { ...load, items, pointId: shownPointId, error: failed };
}

/**
 * Calls a hook's `refreshIfStale` whenever the screen comes back into view, and when a binding changes meanwhile: a
 * source may be disconnected after its own screen was left.
 */
export function useRefreshOnFocus(refreshIfStale: () => void) {
  const focused = useScreenFocused();
  const revision = useConnectionsRevision();
  const refresh = useEffectEvent(refreshIfStale);
  useEffect(() => {
    if (focused) refresh();
  }, [focused, revision]);
}

function useBindings(orgId: string | null) {
  const key = apiEnabled ? orgId : null;
  const [failedFor, setFailedFor] = useState<string | null>(null);
  const [loader] = useState(() => createLoader(setFailedFor));
  const load = useLoad(key, () => loader.load(key ?? ''), {
    isSame: sameJson,
    initial: () => freshBindingLists(key ?? ''),
  });

  function refresh() {
    if (load.status === 'ready') load.refresh().catch(() => {});
    else load.retry();
  }
  function refreshIfStale() {
    if (loader.isStale()) refresh();
  }
  // A source may have been repaired meanwhile, by a colleague or on its own website.
  useForegroundReload(async () => refreshIfStale());

  return {
    lists: load.data,
    loading: key !== null && load.status === 'loading',
    failed: key !== null && failedFor === key,
    refresh,
    refreshIfStale,
  };
}

function createLoader(setFailedFor: (orgId: string | null) => void) {
  const requests = createLatestRequest();
  let loading: { revision: number } | null = null;
  let last: { at: number; revision: number } | null = null;
  return {
    async load(orgId: string) {
      const isLatest = requests.begin();
      const revision = getConnectionsRevision();
      loading = { revision };
      setFailedFor(null);
      try {
        const lists = await loadBindingLists(orgId);
        if (isLatest()) last = { at: serviceNow(), revision };
        return lists;
      } catch (error) {
        if (isLatest()) setFailedFor(orgId);
        throw error;
      } finally {
        if (isLatest()) loading = null;
      }
    },
    isStale() {
      if ((loading ?? last)?.revision !== getConnectionsRevision()) return true;
      return !loading && last !== null && serviceNow() - last.at > STALE_AFTER_MS;
    },
  };
}
