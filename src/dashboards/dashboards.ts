import { dashboards as service } from '@/api/dashboards/dashboards';
import { onWantedLocaleChange } from '@/i18n/locale';
import { createPrefetchCache } from '@/lib/state/prefetchCache';
import { getCurrentOrgId } from '@/session/currentOrg';
import { createOrgScopedStore } from '@/session/orgs/orgScopedStore';
import { fromApi, type Dashboard } from './dashboard';

export const dashboardsStore = createOrgScopedStore<Dashboard[]>({
  load: async (orgId) => (await service.list(orgId)).map(fromApi),
  empty: [],
});

const prefetched = createPrefetchCache<void>();

// The service names its own dashboards in the user's language.
onWantedLocaleChange(() => void dashboardsStore.refresh().catch(() => {}));

export const useDashboards = dashboardsStore.useValue;
export const getDashboards = dashboardsStore.get;
/** @public Every screen needs more than the names. */
export const useDashboardNames = () => useDashboards().map(({ name }) => name);
export const getDashboardNames = () => getDashboards().map(({ name }) => name);
export const useDashboardsLoadState = dashboardsStore.useLoadState;
export const getDashboardsLoadState = dashboardsStore.getLoadState;
export const refreshDashboards = dashboardsStore.refresh;
export const resetDashboardSessionState = dashboardsStore.reset;

/** Requests the list of the organisation that the client is about to open with. */
export function prefetchDashboards(orgId: string): void {
  prefetched.put(orgId, dashboardsStore.refresh(orgId));
}

/** Loads the list for a screen that has just mounted, unless it was prefetched. Never rejects. */
export function dashboardsSettled(): Promise<void> {
  return (prefetched.take(getCurrentOrgId() ?? '') ?? refreshDashboards()).catch(() => {});
}
