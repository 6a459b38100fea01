/*
 * Keeps one binding's reconciliations loaded and hands the caller the data together with a reload
 * function.
 */
import { useEffect, useEffectEvent, useRef } from 'react';
import { connections } from '@/api/data/connections';
import { useLoad } from '@/lib/async/useLoad';
import { sameJson } from '@/lib/state/store';
import type { SourceItem } from '../connections/sourceItem';

/** Loads again when a sync ends or a refresh starts or stops. Failures are silent. */
export function useReconciliations(
  orgId: string,
  { pluginId, bindingId, lastSyncAt, refresh }: SourceItem,
) {
  const load = useLoad(
    `${orgId}|${bindingId}`,
    () => connections.reconciliations(orgId, pluginId, bindingId),
    { isSame: sameJson },
  );
  const reload = () => void load.refresh().catch(() => {});

  const reloadKey = `${lastSyncAt}|${refresh?.running}`;
  const loadedFor = useRef(reloadKey);
  const onKeyChange = useEffectEvent(reload);
  useEffect(() => {
    // The ref starts out with the first key, so the effect run on mount finds no difference and
    // asks for no reload; only a later change of the key does.
    if (loadedFor.current !== reloadKey) onKeyChange();
    loadedFor.current = reloadKey;
  }, [reloadKey]);

  return { data: load.data, refresh: reload };
}
