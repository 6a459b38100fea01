/*
 * Loads the schedules, points and members when an organisation becomes current and again whenever
 * a reload is due. Of the points and members it remembers whether the last attempt failed and for
 * which organisation, from which the flags for the screen are derived. Reloads started by the hook
 * swallow their errors, while reloadAll passes them to its caller.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { createLatestRequest } from '@/lib/async/latestRequest';
import { useCurrentOrgId } from '@/session/currentOrg';
import { refreshFeed } from '@/session/feed';
import { onReloadDue } from '@/ui/timing/appActive';
import { refreshReportSchedules } from './schedules/reportSchedules';
import { refreshPointsAndMembers } from './schedules/scheduleData';

/** Keeps the schedules, points and members fresh. The feed store refreshes itself on the same occasions. */
export function usePulseData() {
  const orgId = useCurrentOrgId();
  // Overlapping reloads may finish in any order; only the latest may record its outcome.
  const [reloads] = useState(createLatestRequest);
  // Null before the first outcome. The organisation is stored along with it, so after a switch an
  // old outcome no longer counts as an attempt.
  const [names, setNames] = useState<{ orgId: string | null; failed: boolean } | null>(null);

  // Records the outcome and then throws the error again, so that reloadAll() can fail. Callers
  // that don't want it must catch it.
  function reloadNames(): Promise<void> {
    const isLatest = reloads.begin();
    return refreshPointsAndMembers().then(
      () => {
        if (isLatest()) setNames({ orgId, failed: false });
      },
      (error: unknown) => {
        if (isLatest()) setNames({ orgId, failed: true });
        throw error;
      },
    );
  }

  // allSettled never rejects, so the promise can be dropped, and a failure of one reload doesn't
  // affect the other.
  const reloadSchedules = () => void Promise.allSettled([refreshReportSchedules(), reloadNames()]);

  // Lets the effect call the current function while depending on orgId alone; as a dependency, the
  // function would restart the effect on every render.
  const reload = useEffectEvent(reloadSchedules);
  useEffect(() => {
    if (!orgId) return undefined;
    reload();
    // The returned function ends the subscription when the organisation changes or the component
    // unmounts.
    return onReloadDue(() => reload());
  }, [orgId]);

  const hasTriedNames = names !== null && names.orgId === orgId;
  return {
    hasTriedNames,
    /** The points and members on screen could not be refreshed. */
    namesStale: hasTriedNames && names.failed,
    retryNames() {
      // Clears the stale flag at once, before the result is known; another failure sets it again.
      setNames({ orgId, failed: false });
      // The failure is already recorded in names, so the error itself can be dropped here.
      reloadNames().catch(() => {});
    },
    retryFeed: () => void refreshFeed().catch(() => {}),
    reloadSchedules,
    // Rejects as soon as one of the three fails, though the others carry on.
    reloadAll: () => Promise.all([refreshFeed(), refreshReportSchedules(), reloadNames()]),
  };
}
