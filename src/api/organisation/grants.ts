import { changeNewest } from '../changeNewest';
import { api } from '../client';
import { path } from '../path';
import { id, listOf } from '../reply';

/**
 * What a change of access alters: a member's dashboards and a dashboard's members share a grant, so a change of one
 * waits for older ones of the other.
 */
export const grantsOf = (org: string, { member = '*', dashboard = '*' }) =>
  path`/orgs/${org}/grants/${member}/${dashboard}`;

export type EditIds = (newest: string[]) => string[];

/** A member's list and a dashboard's overlap, so all changes of an organisation's access follow one another. */
const changeGrants = (
  org: string,
  request: {
    read: () => Promise<string[]>;
    change: EditIds;
    save: (ids: string[]) => Promise<string[]>;
  },
) => changeNewest({ target: path`/orgs/${org}/grants`, ...request });

/** Which members may see which shared dashboards. A change resolves to the list that it led to. */
export const grants = {
  ofDashboard: (org: string, dashboard: string) =>
    api(path`/orgs/${org}/dashboards/${dashboard}/grants`).then(listOf(id)),

  changeForDashboard: (org: string, dashboard: string, change: EditIds) =>
    changeGrants(org, {
      read: () => grants.ofDashboard(org, dashboard),
      change,
      save: (userIds) =>
        api(path`/orgs/${org}/dashboards/${dashboard}/grants`, {
          method: 'PUT',
          body: { user_ids: userIds },
          changes: grantsOf(org, { dashboard }),
        }).then(listOf(id)),
    }),

  ofMember: (org: string, user: string) =>
    api(path`/orgs/${org}/members/${user}/dashboards`).then(listOf(id)),

  changeForMember: (org: string, user: string, change: EditIds) =>
    changeGrants(org, {
      read: () => grants.ofMember(org, user),
      change,
      save: (dashboardIds) =>
        api(path`/orgs/${org}/members/${user}/dashboards`, {
          method: 'PUT',
          body: { dashboard_ids: dashboardIds },
          changes: grantsOf(org, { member: user }),
        }).then(listOf(id)),
    }),
};
