import { api } from '../client';
import { path } from '../path';

/** Which members may see which shared dashboards. Every change sends the complete new list. */
export const grants = {
  ofDashboard: (org: string, dashboard: string) =>
    api<string[]>(path`/orgs/${org}/dashboards/${dashboard}/grants`),

  setForDashboard: (org: string, dashboard: string, userIds: string[]) =>
    api<string[]>(path`/orgs/${org}/dashboards/${dashboard}/grants`, {
      method: 'PUT',
      body: { user_ids: userIds },
    }),

  ofMember: (org: string, user: string) =>
    api<string[]>(path`/orgs/${org}/members/${user}/dashboards`),

  setForMember: (org: string, user: string, dashboardIds: string[]) =>
    api<string[]>(path`/orgs/${org}/members/${user}/dashboards`, {
      method: 'PUT',
      body: { dashboard_ids: dashboardIds },
    }),
};
