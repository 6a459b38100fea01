import { ORG_ROLES, type OrgRole } from '@/lib/roles';
import { auth } from '../account/auth';
import { changeNewest, type Send } from '../changeNewest';
import { api } from '../client';
import { deleteListed } from '../deleteListed';
import { grantInTurn, type EditIds } from '../organisation/grants';
import { path } from '../path';
import {
  flag,
  id,
  listOf,
  listOrEmpty,
  oneOf,
  orNull,
  shape,
  string,
  text,
  textOrNull,
} from '../reply';
import { isSameText } from '../sameText';
import { changeOnce, ifShown, sendOnce, type Identified } from '../sendOnce';
import { liveWidgets } from './liveWidgets';

export type DashboardRecord = {
  id: string;
  name: string;
  point_ids?: string[] | null;
  hidden?: boolean | null;
  created_at: string;
  created_by?: string | null;
  created_by_name?: string | null;
  created_by_role?: OrgRole | null;
  period_mode?: string | null;
  head_only?: boolean | null;
  personal?: boolean | null;
  folder_id?: string | null;
  folder_name?: string | null;
  icon?: string | null;
  letters?: string | null;
  color?: string | null;
};

const readDashboard = shape<DashboardRecord>({
  id,
  name: text,
  point_ids: listOrEmpty(id),
  hidden: flag,
  created_at: text,
  created_by: textOrNull,
  created_by_name: textOrNull,
  created_by_role: orNull(oneOf(ORG_ROLES)),
  folder_id: textOrNull,
  folder_name: textOrNull,
  icon: textOrNull,
  letters: textOrNull,
  color: textOrNull,
});

/** A folder by its id, a new one by its name, or none. */
export type DashboardPlace = { folder_id?: string; folder_name?: string };

export type DashboardLook = { icon: string | null; letters: string | null; color: string | null };

export type DashboardCreate = DashboardPlace &
  Partial<DashboardLook> & {
    name: string;
    point_ids: string[];
    source_dashboard_id?: string;
    source_org_id?: string;
    appearance?: { theme: string; accent: string };
    personal?: boolean;
    grant_user_ids?: string[];
  };

export type DashboardChange = { name: string } | DashboardLook;

const isIn = (dashboard: DashboardRecord, { folder_id, folder_name }: DashboardPlace) =>
  folder_name === undefined
    ? (dashboard.folder_id ?? null) === (folder_id ?? null)
    : isSameText(dashboard.folder_name, folder_name);

/** Whether the name is the wanted one, or that with a number. */
const isNameFor = (wanted: string, name: string) =>
  isSameText(name, wanted) || isSameText(name.replace(/ \d+$/, ''), wanted);

const patch = (org: string, dashboard: string, body: object, send: Send = api) =>
  send(path`/orgs/${org}/dashboards/${dashboard}`, { method: 'PATCH', body }).then(readDashboard);

export const dashboards = {
  list: (org: string, send: Send = api) =>
    send(path`/orgs/${org}/dashboards`).then(listOf(readDashboard)),

  locate: (dashboard: string) => api(path`/dashboards/${dashboard}/location`),

  /**
   * `wantedName` is the name before it got a number to be a free one. A try whose reply was lost may have taken the name
   * itself, so the next one has another.
   */
  create: (org: string, body: DashboardCreate, before?: Identified[], wantedName = body.name) =>
    sendOnce({
      kind: 'dashboard',
      key: [org, { ...body, name: wantedName }],
      before: ifShown(before),
      look: () => dashboards.list(org),
      async find(added) {
        const named = added.filter(({ name }) => isNameFor(wantedName, name));
        if (named.length === 0) return undefined;
        // Colleagues' dashboards have the same name as long as the AI hasn't given them one.
        const user = await auth.me();
        const own = named.filter(({ created_by }) => !created_by || created_by === user.id);
        if (own.length === 0 || body.source_dashboard_id) return own[0];
        // It begins without widgets. Whoever has filled it since goes on with it, and now wants another one.
        // Without the catalogue it counts as empty, or no try would succeed until that is back.
        const placed = await liveWidgets.catalog(org).catch(() => []);
        return own.find(({ id }) => !placed.some(({ dashboard_id }) => dashboard_id === id));
      },
      send() {
        const post = (send: Send) =>
          send(path`/orgs/${org}/dashboards`, { method: 'POST', body }).then(readDashboard);
        return body.grant_user_ids?.length ? grantInTurn(org, post) : post(api);
      },
    }),

  update: (org: string, dashboard: string, body: DashboardChange) => patch(org, dashboard, body),

  changePoints: (org: string, dashboard: string, change: EditIds) =>
    changeNewest({
      url: path`/orgs/${org}/dashboards/${dashboard}/points`,
      async read(send) {
        const newest = (await dashboards.list(org, send)).find((one) => one.id === dashboard);
        return newest?.point_ids ?? [];
      },
      change,
      save: (pointIds, send) => patch(org, dashboard, { point_ids: pointIds }, send),
    }),

  setFolder: (org: string, dashboard: string, body: DashboardPlace) =>
    changeOnce({
      key: ['folder', org, dashboard, body],
      find: async () =>
        (await dashboards.list(org)).find((one) => one.id === dashboard && isIn(one, body)),
      send: () =>
        api(path`/orgs/${org}/dashboards/${dashboard}/folder`, {
          method: 'PUT',
          body,
          // A new folder's name is taken once it exists.
          repeats: body.folder_name === undefined,
        }).then(readDashboard),
    }),

  /** Makes a personal dashboard a shared one. */
  publish: (org: string, dashboard: string, body: DashboardPlace & { user_ids: string[] }) =>
    changeOnce({
      key: ['publish', org, dashboard, body],
      find: async () =>
        (await dashboards.list(org)).find((one) => one.id === dashboard && !one.personal),
      send: () =>
        grantInTurn(org, (send) =>
          send(path`/orgs/${org}/dashboards/${dashboard}/publish`, { method: 'POST', body }).then(
            readDashboard,
          ),
        ),
    }),

  renameFolder: (org: string, folder: string, name: string) =>
    api(path`/orgs/${org}/dashboard-folders/${folder}`, {
      method: 'PATCH',
      body: { name },
    }).then(shape<{ name: string }>({ name: string })),

  /** The folder's dashboards stay, without a folder. */
  removeFolder: (org: string, folder: string) =>
    deleteListed(path`/orgs/${org}/dashboard-folders/${folder}`, folder, async () =>
      (await dashboards.list(org)).map(({ folder_id }) => ({ id: folder_id })),
    ),

  remove: (org: string, dashboard: string) =>
    deleteListed(path`/orgs/${org}/dashboards/${dashboard}`, dashboard, () => dashboards.list(org)),

  setHidden: (org: string, dashboard: string, hidden: boolean) =>
    api(path`/orgs/${org}/dashboards/${dashboard}/hidden`, { method: 'PUT', body: { hidden } }),
};
