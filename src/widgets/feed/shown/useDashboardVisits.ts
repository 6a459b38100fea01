import { useEffect } from 'react';
import { track } from '@/analytics/analytics';
import type { PeriodKind } from '@/api/dashboards/period';
import { trackDashboardView } from '@/session/memberActivity';

/** Tracks dashboard views and their duration. */
export function useDashboardVisits(
  dashboardId: string | undefined,
  period: PeriodKind,
  onTop: boolean,
) {
  useEffect(() => {
    if (!dashboardId || !onTop) return undefined;
    track('dashboard_viewed', { dashboard_id: dashboardId });
    return trackDashboardView(dashboardId, period);
    // Another period of the same dashboard is no other visit.
    // oxlint-disable-next-line react/exhaustive-deps
  }, [dashboardId, onTop]);
}
