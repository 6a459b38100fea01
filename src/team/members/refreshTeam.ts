import { refreshDashboards } from '@/dashboards/dashboards';
import { refreshOrgMembers } from '@/session/members';

/** Reloads the two lists that access is made of. Rejects when either fails. */
export function refreshTeam(): Promise<unknown> {
  return Promise.all([refreshOrgMembers(), refreshDashboards()]);
}
