import { useState } from 'react';
import { liveWidgets, type CatalogWidget } from '@/api/dashboards/liveWidgets';
import { useLoad } from '@/lib/async/useLoad';
import { apiEnabled } from '@/platform/network/service';
import { toLibraryItems } from './libraryItem';

type Options = {
  visible: boolean;
  orgId: string;
  dashboardId: string;
  visibleDashboardIds: ReadonlySet<string>;
};

/** The catalogue, loaded at every opening. The last loaded items stay meanwhile, so that the tabs don't jump. */
export function useLibraryCatalog({ visible, orgId, dashboardId, visibleDashboardIds }: Options) {
  const load = useLoad(visible && apiEnabled ? `${orgId}/${dashboardId}` : null, () =>
    liveWidgets.catalog(orgId, dashboardId, {
      targetDashboardId: dashboardId,
      includeSystem: true,
    }),
  );
  const [catalog, setCatalog] = useState<CatalogWidget[]>([]);
  if (load.data && load.data !== catalog) setCatalog(load.data);

  return {
    items: toLibraryItems(catalog, { targetDashboardId: dashboardId, visibleDashboardIds }),
    status: apiEnabled ? load.status : ('ready' as const),
    retry: load.retry,
  };
}

export type LibraryCatalog = ReturnType<typeof useLibraryCatalog>;
