import { changeInTurn, changeNewest, type Send } from '../changeNewest';
import { api } from '../client';
import { path } from '../path';
import { id, listOf } from '../reply';

export type EditIds = (newest: string[]) => string[];

/** A member's list and a dashboard's overlap, so all changes of an organisation's access follow one another. */
const accessOf = (org: string) => path`/orgs/${org}/grants`;

/** For a request that gives access besides: a list read before it and saved after it would take that away again. */
export const grantInTurn = <T>(org: string, change: (send: Send) => Promise<T>) =>
  changeInTurn(accessOf(org), change);

const changeGrants = (org: string, url: string, field: string, change: EditIds) =>
  changeNewest({
    url,
    target: accessOf(org),
    read: (send) => send(url).then(listOf(id)),
    change,
    save: (ids, send) => send(url, { method: 'PUT', body: { [field]: ids } }).then(listOf(id)),
  });

const ofDashboard = (org: string, dashboard: string) =>
  path`/orgs/${org}/dashboards/${dashboard}/grants`;
const ofMember = (org: string, user: string) => path`/orgs/${org}/members/${user}/dashboards`;

/** Which members may see which shared dashboards. A change resolves to the list that it led to. */
export const grants = {
  ofDashboard: (org: string, dashboard: string) =>
    api(ofDashboard(org, dashboard)).then(listOf(id)),

  changeForDashboard: (org: string, dashboard: string, change: EditIds) =>
    changeGrants(org, ofDashboard(org, dashboard), 'user_ids', change),

  ofMember: (org: string, user: string) => api(ofMember(org, user)).then(listOf(id)),

  changeForMember: (org: string, user: string, change: EditIds) =>
    changeGrants(org, ofMember(org, user), 'dashboard_ids', change),
};
