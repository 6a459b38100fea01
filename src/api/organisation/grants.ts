import { changeInTurn, changeNewest } from '../changeNewest';
import { api } from '../client';
import { path } from '../path';
import { id, listOf } from '../reply';

export type EditIds = (newest: string[]) => string[];

/** A member's list and a dashboard's overlap, so all changes of an organisation's access follow one another. */
const accessOf = (org: string) => path`/orgs/${org}/grants`;

/** For a request that gives access besides: a list read before it and saved after it would take that away again. */
export const grantInTurn = <T>(org: string, send: () => Promise<T>) =>
  changeInTurn(accessOf(org), send);

const changeGrants = (
  org: string,
  request: {
    read: () => Promise<string[]>;
    change: EditIds;
    save: (ids: string[]) => Promise<string[]>;
  },
) => changeNewest({ target: accessOf(org), ...request });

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
        }).then(listOf(id)),
    }),
};
