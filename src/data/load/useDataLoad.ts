import { useState } from 'react';
import { connections } from '../../api/data/connections';
import { useForegroundPoll } from '../../ui/timing/foregroundPoll';
import { groupOrgConnections } from '../connections/pointConnection';
import { isSettled, loadingSources, type LoadingSource } from './loadingSources';

const POLL_MS = 3000;

/** Follows the loading of an organisation's sources until there is nothing left to wait for. */
export function useDataLoad(orgId: string) {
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
        setSources(loadingSources(groupOrgConnections(systems, progress)));
        setFailed(false);
      } catch {
        if (isAlive()) setFailed(true);
      }
    },
    { enabled: !sources?.every(isSettled), intervalMs: POLL_MS, restartKey: `${orgId}/${tries}` },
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
