import { useEffect, useState } from 'react';
import { track } from '@/analytics/analytics';
import { firstVisibleDashboard } from '@/dashboards/dashboard';
import { dashboardsSettled, getDashboardsLoadState, useDashboards } from '@/dashboards/dashboards';
import {
  knownLastDashboardId,
  readLastDashboardId,
  rememberLastDashboardId,
} from '@/dashboards/lastDashboard';

type Choice = {
  orgId: string | null;
  dashboardId: string | null;
  /** Whether the dashboards and the last opened id have loaded. */
  settled: boolean;
};

/** The current dashboard, and how to select another. */
export function useShownDashboard(orgId: string | null) {
  const dashboards = useDashboards();
  const [choice, setChoice] = useState(() => firstChoice(orgId));
  const { dashboardId, settled } = choice;
  if (choice.orgId !== orgId) setChoice(firstChoice(orgId));

  useEffect(() => {
    if (orgId === null) return undefined;
    let wanted = true;
    void Promise.all([dashboardsSettled(), readLastDashboardId(orgId)]).then(([, remembered]) => {
      if (!wanted) return;
      setChoice((early) =>
        early.settled
          ? early
          : // Somebody may have been quicker with a choice of their own.
            { orgId, dashboardId: early.dashboardId ?? remembered, settled: true },
      );
    });
    return () => {
      wanted = false;
    };
  }, [orgId]);

  const chosen = dashboards.find(({ id }) => id === dashboardId);
  const shown = chosen ?? firstVisibleDashboard(dashboards);
  // Pin the default, so that a dashboard added before it doesn't replace it. Only explicit choices are persisted.
  if (settled && !chosen && shown) setChoice({ ...choice, dashboardId: shown.id });

  function select(id: string) {
    track('dashboard_switched', { dashboard_id: id });
    setChoice({ orgId, dashboardId: id, settled });
    if (orgId !== null) rememberLastDashboardId(orgId, id);
  }

  return {
    dashboards,
    dashboard: shown,
    /** The selected id, which may not be in the list (any more, or yet). */
    chosenId: dashboardId,
    settled: orgId === null || settled,
    select,
  };
}

/** At start-up the prefetched data may be there before the first render. */
function firstChoice(orgId: string | null): Choice {
  const last = orgId === null ? undefined : knownLastDashboardId(orgId);
  const isListThere = getDashboardsLoadState().status === 'ready';
  return { orgId, dashboardId: last ?? null, settled: last !== undefined && isListThere };
}
