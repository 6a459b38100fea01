/*
 * Loads the catalog for a dashboard and turns the reply into library items, then derives the
 * source dashboards from them.
 */
import { widgets } from '@/api/dashboards/widgets';
import { useDashboards } from '@/dashboards/dashboards';
import { useLoad } from '@/lib/async/useLoad';
import { toLibraryItems } from '@/widgets/library/libraryItem';

export type CatalogPlace = { orgId: string; dashboardId: string };

export type EditorCatalog = ReturnType<typeof useEditorCatalog>;

/** The widgets that could join the dashboard, and the dashboards that they come from. Empty without a place. */
export function useEditorCatalog(place: CatalogPlace | null) {
  const list = useDashboards();
  const ids = list.map(({ id }) => id);
  // The key includes the dashboard ids, so a change in that list leads to a new load. Without a
  // place the key is null.
  const { status, data, retry, refresh } = useLoad(
    place && JSON.stringify([place, ids]),
    async () => (place ? widgets.catalog(place.orgId, place.dashboardId) : []),
  );
  const items = toLibraryItems(data ?? [], {
    targetDashboardId: place?.dashboardId ?? '',
    visibleDashboardIds: new Set(ids),
  });
  // Dashboards without an item are left out, so no filter chip stands for an empty group. Without
  // a place the status is `ready`, as no load is under way that could end.
  return {
    items,
    sources: list.filter(({ id }) => items.some(({ dashboardId }) => dashboardId === id)),
    status: place ? status : 'ready',
    retry,
    refresh,
  };
}
