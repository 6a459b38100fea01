import { useState } from 'react';
import { connections } from '@/api/data/connections';
import { useForegroundPoll } from '@/ui/timing/foregroundPoll';
import { groupOrgConnections } from '../connections/pointConnection';
import { isOver, loadingSources, type LoadingSource } from './loadingSources';

const POLL_MS = 3000;

/** Follows the loading of an organisation's sources, their history included; of all unless `bindingIds` are given. */
export function useDataLoad(orgId: string, bindingIds?: string[]) {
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
    { enabled: !sources?.every(isOver), intervalMs: POLL_MS, restartKey: `${orgId}/${tries}` },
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
