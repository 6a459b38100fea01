import { useEffect, useMemo } from 'react';
import type { DashboardRevision } from '@/api/dashboards/dashboardRevisions';
import { widgetsQueryParams } from '@/api/dashboards/periodParams';
import { widgets } from '@/api/dashboards/widgets';
import { useStoreValue } from '@/lib/state/store';
import { dashboardQueryToSelection, type DashboardQuery } from '@/widgets/periods/dashboardQuery';
import { createComparisons } from './comparisons';

export type HistoryContext = {
  orgId: string;
  dashboardId: string;
  query: Pick<DashboardQuery, 'period' | 'token'>;
};

/** Before and after of each changed widget, for the period that the user is looking at. */
export function useRevisionComparisons(
  revision: DashboardRevision,
  { orgId, dashboardId, query }: HistoryContext,
) {
  const { period, token } = query;
  // A new loader fetches everything again, so it depends on values only.
  const comparisons = useMemo(() => {
    const params = widgetsQueryParams(dashboardQueryToSelection({ period, token }));
    return createComparisons(
      revision.changes.map(({ widget_id }) => widget_id),
      (widgetId) =>
        widgets.dashboardRevisionComparison(orgId, dashboardId, revision.id, widgetId, {
          ...params,
          surface: 'mobile',
          period_type: params.period,
        }),
    );
  }, [orgId, dashboardId, revision, period, token]);
  useEffect(() => comparisons.start(), [comparisons]);
  return {
    states: useStoreValue(comparisons.states),
    retry: comparisons.retry,
  };
}
