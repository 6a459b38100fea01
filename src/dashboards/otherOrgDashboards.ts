import { dashboards as service } from '@/api/dashboards/dashboards';
import { useLoad } from '@/lib/async/useLoad';
import { apiEnabled } from '@/platform/network/service';
import { fromApi, type Dashboard } from './dashboard';

/** The dashboards of any of the user's organisations, current or not. */
export async function loadOrgDashboards(orgId: string): Promise<Dashboard[]> {
  return apiEnabled ? (await service.list(orgId)).map(fromApi) : [];
}

/** The same for a screen, to copy one of them. Nothing is loaded without an organisation. */
export function useOrgDashboards(orgId: string | null) {
  return useLoad(orgId, async () => (orgId ? loadOrgDashboards(orgId) : []));
}
