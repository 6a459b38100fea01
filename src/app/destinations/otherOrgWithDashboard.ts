import { dashboardsStore } from '@/dashboards/dashboards';
import { loadOrgDashboards } from '@/dashboards/otherOrgDashboards';
import { getCurrentOrgId } from '@/session/currentOrg';
import { getOrganizations } from '@/session/organisations';

/** Which other organisation of the user's has a dashboard that the current one lacks: its link doesn't say. */
export async function otherOrgWithDashboard(id: string): Promise<string | null> {
  const others = getOrganizations().filter((org) => org.id !== getCurrentOrgId());
  await dashboardsStore.settled();
  if (dashboardsStore.get().some((dashboard) => dashboard.id === id)) return null;
  const lists = await Promise.all(others.map((org) => loadOrgDashboards(org.id).catch(() => [])));
  return others.find((_, at) => lists[at]?.some((dashboard) => dashboard.id === id))?.id ?? null;
}
