import { api } from '../client';
import { path } from '../path';
import { id, listOf } from '../reply';

/**
 * What a change of access alters: a member's dashboards and a dashboard's members share a grant, so a lost change of
 * one must not be repeated over a newer one of the other.
 */
export const grantsOf = (org: string, { member = '*', dashboard = '*' }) =>
  path`/orgs/${org}/grants/${member}/${dashboard}`;

/** Which members may see which shared dashboards. Every change sends the complete new list. */
export const grants = {
  ofDashboard: (org: string, dashboard: string) =>
    api(path`/orgs/${org}/dashboards/${dashboard}/grants`).then(listOf(id)),

  setForDashboard: (org: string, dashboard: string, userIds: string[]) =>
    api(path`/orgs/${org}/dashboards/${dashboard}/grants`, {
      method: 'PUT',
      body: { user_ids: userIds },
      changes: grantsOf(org, { dashboard }),
    }).then(listOf(id)),

  ofMember: (org: string, user: string) =>
    api(path`/orgs/${org}/members/${user}/dashboards`).then(listOf(id)),

  setForMember: (org: string, user: string, dashboardIds: string[]) =>
    api(path`/orgs/${org}/members/${user}/dashboards`, {
      method: 'PUT',
      body: { dashboard_ids: dashboardIds },
      changes: grantsOf(org, { member: user }),
    }).then(listOf(id)),
};
