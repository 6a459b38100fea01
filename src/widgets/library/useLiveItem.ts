import { liveWidgets } from '@/api/dashboards/liveWidgets';
import { periodKey } from '@/api/dashboards/period';
import { widgetPreviewParams } from '@/api/dashboards/periodParams';
import { useLoad } from '@/lib/async/useLoad';
import { dashboardQueryToSelection, type DashboardQuery } from '../periods/dashboardQuery';
import type { LibraryItem } from './libraryItem';

const PERIOD_KINDS = ['day', 'week', 'month', 'custom'] as const;

/** The previewed widget with the organisation's own figures. A template has none, and a failure is silent. */
export function useLiveItem(orgId: string, item: LibraryItem | null, query: DashboardQuery) {
  const selection = dashboardQueryToSelection(query);
  const kind = PERIOD_KINDS.find((known) => known === item?.periodType) ?? selection.period;
  const params = widgetPreviewParams(selection, kind);
  const key = item?.origin === 'org' ? `${orgId}/${item.key}/${periodKey(params)}` : null;

  const { status, data } = useLoad(key, async () => {
    if (!item) return undefined;
    const reply = await liveWidgets.run(orgId, item.dashboardId, {
      ...params,
      widget_id: item.widgetId,
    });
    return reply.widgets.find(
      ({ id, body_html, error }) => id === item.widgetId && body_html && !error,
    );
  });
  return { widget: data, loading: key !== null && status === 'loading' };
}

export type LiveItem = ReturnType<typeof useLiveItem>;
