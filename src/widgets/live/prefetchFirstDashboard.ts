import { liveWidgets as service, type WidgetsReply } from '@/api/dashboards/liveWidgets';
import { isRangeDashboard, type Dashboard } from '@/dashboards/dashboard';
import { prefetchDashboards } from '@/dashboards/dashboards';
import { readLastDashboardId } from '@/dashboards/lastDashboard';
import { dayKey } from '@/lib/calendar/dayKey';
import { getReferenceDay } from '@/lib/calendar/referenceDay';
import { createPrefetchCache } from '@/lib/state/prefetchCache';
import { sessionGuard } from '@/lib/state/sessionReset';
import { apiEnabled } from '@/platform/network/service';
import { createPersistedFamily } from '@/platform/storage/persisted';
import { readSavedCurrentOrgId } from '@/session/currentOrg';
import { widgetsRequest } from './widgetsRequest';

/** By the key of their `WidgetsRequest`. */
export const prefetchedWidgets = createPrefetchCache<WidgetsReply>();

type Opened = { id: string; range: boolean };

/** The dashboard shown last in each organisation, whether or not the user chose it. */
const lastOpened = createPersistedFamily<Opened | null>(
  (orgId) => `pelmora.openedDashboard.${orgId}`,
  {
    lifetime: 'session',
    fallback: null,
    parse(stored) {
      const { id, range } = stored as Partial<Opened>;
      return typeof id === 'string' ? { id, range: range === true } : null;
    },
  },
);

export function rememberOpened(orgId: string, dashboard: Dashboard): void {
  void lastOpened(orgId).set({ id: dashboard.id, range: isRangeDashboard(dashboard) });
}

/** Requests the dashboard that the client will most likely open with. A wrong guess costs one request. */
export async function prefetchFirstDashboard(): Promise<void> {
  const isSameSession = sessionGuard();
  const orgId = apiEnabled ? await readSavedCurrentOrgId() : null;
  if (!orgId || !isSameSession()) return;
  prefetchDashboards(orgId);
  void readLastDashboardId(orgId);
  const opened = await lastOpened(orgId).load();
  const { y, m, d } = getReferenceDay();
  const today = dayKey(y, m, d);
  const request = widgetsRequest(
    orgId,
    opened?.id,
    opened?.range
      ? { period: 'custom', startKey: today, endKey: today }
      : { period: 'day', dayKey: today },
  );
  if (!request) return;
  const { key, dashboardId, params } = request;
  prefetchedWidgets.put(key, service.run(orgId, dashboardId, { ...params, load: 'open' }));
}
