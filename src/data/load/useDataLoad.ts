import { useState } from 'react';
import { connections } from '@/api/data/connections';
import { useForegroundPoll } from '@/ui/timing/foregroundPoll';
import { groupOrgConnections } from '../connections/pointConnection';
import { isSettled, loadingSources, type LoadingSource } from './loadingSources';

const POLL_MS = 3000;

type Options = {
  /** Every source by default. */
  bindingIds?: string[];
  /** When there is nothing left to wait for: by default, once the recent data is there. */
  until?: (source: LoadingSource) => boolean;
};

/** Follows the loading of an organisation's sources. */
export function useDataLoad(orgId: string, { bindingIds, until = isSettled }: Options = {}) {
  const [sources, setSources] = useState<LoadingSource[] | null>(null);
  const [failed, setFailed] = useState(false);
  const [tries, setTries] = useState(0);

  useForegroundPoll(
    async (isAlive) => {
      try {
        const [systems, progress] = await Promise.all([
          connections.list(orgId),
          connections.progress(orgId),
        ]);
        if (!isAlive()) return;
        const all = loadingSources(groupOrgConnections(systems, progress));
        setSources(all.filter(({ bindingId }) => !bindingIds || bindingIds.includes(bindingId)));
        setFailed(false);
      } catch {
        if (isAlive()) setFailed(true);
      }
    },
    { enabled: !sources?.every(until), intervalMs: POLL_MS, restartKey: `${orgId}/${tries}` },
  );

  return {
    /** Null until the first reply; a failed poll keeps the last figures. */
    sources,
    failed: failed && !sources,
    retry() {
      setFailed(false);
      setTries(tries + 1);
    },
  };
}
