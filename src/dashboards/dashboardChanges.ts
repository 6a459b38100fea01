/*
 * Sends changes to dashboards and their folders to the service and brings the shared list in line.
 * Each goes through `dashboardsStore`, which supplies the organisation's id: `mutate` merges the
 * service's answer into the list, while `mutateOptimistically` also takes a function that works
 * out the new list without an answer. Input that can't lead to a change, such as an empty name,
 * returns early without a request. Analytics events are sent after the service has accepted the
 * change.
 */
import { track } from '@/analytics/analytics';
import {
  dashboards as service,
  type DashboardCreate,
  type DashboardLook,
  type DashboardPlace,
  type DashboardRecord,
} from '@/api/dashboards/dashboards';
import { mergeRequiredIds } from '@/lib/idLists';
import { fromApi, uniqueDashName, type Dashboard } from './dashboard';
import { dashboardsStore, getDashboardNames, getDashboards } from './dashboards';
import { unpinByDashboard } from './homescreenPins';

/**
 * `name` and `pointIds` are checked before sending; the optional fields are sent only if given.
 */
type NewDashboard = {
  name: string;
  pointIds: string[];
  /** What it is a copy of, and the organisation of that if it is another one. */
  source?: { id: string; orgId?: string };
  appearance?: DashboardCreate['appearance'];
  personal?: boolean;
  /** Who else is to see a shared one. */
  grantUserIds?: string[];
  place?: DashboardPlace;
  look?: DashboardLook;
};

/** Creates a dashboard, with a number after its name if that is taken. */
export async function addDashboard({
  pointIds,
  source,
  appearance,
  personal,
  grantUserIds,
  place,
  look,
  ...typed
}: NewDashboard): Promise<Dashboard | undefined> {
  const wantedName = typed.name.trim();
  // A name of nothing but spaces or an empty choice of points gives undefined, without a request
  // or an error, so callers have to check the result.
  if (wantedName === '' || pointIds.length === 0) return undefined;
  // The conditional spreads leave absent options out of the body altogether, and an empty
  // `grantUserIds` counts as absent. With "Sales" wanted and already taken, the body carries
  // "Sales 2", while `wantedName` stays "Sales" and is passed to `create` beside the list.
  const body: DashboardCreate = {
    name: uniqueDashName(wantedName, getDashboardNames()),
    point_ids: pointIds,
    ...(source && { source_dashboard_id: source.id }),
    ...(source?.orgId && { source_org_id: source.orgId }),
    ...(appearance && { appearance }),
    ...(personal && { personal }),
    ...(grantUserIds?.length && { grant_user_ids: grantUserIds }),
    ...place,
    ...look,
  };
  return dashboardsStore.mutate(
    async (orgId) => fromApi(await service.create(orgId, body, getDashboards(), wantedName)),
    // A refresh may have brought it already.
    (list, created) => [created, ...list.filter(({ id }) => id !== created.id)],
  );
}

export async function renameDashboard(id: string, typedName: string): Promise<void> {
  const name = typedName.trim();
  const current = getDashboards().find((dashboard) => dashboard.id === id);
  // An id that isn't in the list, perhaps removed meanwhile, ends the rename quietly.
  if (!current || name === '') return;
  await replaceByAnswer(async (orgId) => {
    const answer = await service.update(orgId, id, { name });
    // Inside the sending function, so the event follows a successful update and is skipped when
    // `update` throws.
    track('dashboard_renamed', { dashboard_id: id });
    return answer;
  });
}

/** Changes a dashboard's points from `before`, as they were shown, to `after`. At least one has to stay. */
export async function changeDashboardPoints(
  id: string,
  before: readonly string[],
  after: readonly string[],
): Promise<void> {
  if (after.length === 0) return;
  // Describes the edit as a step from `before` to `after` instead of a finished list, so it can be
  // applied to points that have changed since they were shown. The service and the local list both
  // use it, each on its own newest points.
  const change = (newest: readonly string[]) => mergeRequiredIds(newest, before, after);
  await dashboardsStore.mutateOptimistically(
    async (orgId) => fromApi(await service.changePoints(orgId, id, change)),
    (list) => list.map((one) => (one.id === id ? { ...one, pointIds: change(one.pointIds) } : one)),
    withChanged,
  );
}

export async function setDashboardLook(id: string, look: DashboardLook) {
  const changed = await replaceByAnswer((orgId) => service.update(orgId, id, look));
  // Taken from the answer rather than from `look`. Empty or null letters count as `icon`.
  const kind = changed?.letters ? 'letters' : 'icon';
  if (changed) track('dashboard_look_changed', { dashboard_id: id, kind });
  return changed;
}

/** Puts a dashboard into a folder, into a new one, or out of any. */
export async function moveDashboard(id: string, target: DashboardPlace) {
  const moved = await replaceByAnswer((orgId) => service.setFolder(orgId, id, target));
  // `in_folder` is read from the answer, so moving a dashboard out of its folder reports false.
  if (moved) track('dashboard_moved', { dashboard_id: id, in_folder: moved.folderId !== null });
  return moved;
}

/** Makes a personal dashboard a shared one, for good. */
export async function publishDashboard(id: string, userIds: string[], place: DashboardPlace = {}) {
  const published = await replaceByAnswer((orgId) =>
    service.publish(orgId, id, { user_ids: userIds, ...place }),
  );
  // Counts the people passed in, not those who end up with access.
  if (published) track('dashboard_published', { dashboard_id: id, people: userIds.length });
  return published;
}

export async function setDashboardHidden(id: string, hidden: boolean): Promise<void> {
  const current = getDashboards().find((dashboard) => dashboard.id === id);
  // Does nothing if the dashboard is gone or already in the wanted state, so a repeated call sends
  // no second request or event.
  if (!current || current.hidden === hidden) return;
  // There is no function for merging an answer here, because the sending function returns nothing;
  // the flag set in the list is the whole change.
  await dashboardsStore.mutateOptimistically(
    async (orgId) => {
      await service.setHidden(orgId, id, hidden);
      track('dashboard_hidden', { dashboard_id: id, hidden });
    },
    (list) => list.map((one) => (one.id === id ? { ...one, hidden } : one)),
  );
}

export async function removeDashboard(id: string): Promise<void> {
  // Not optimistic: the dashboard leaves the list after the service has removed it, so a refusal
  // leaves it in place.
  await dashboardsStore.mutate(
    async (orgId) => {
      await service.remove(orgId, id);
      track('dashboard_deleted', { dashboard_id: id });
      // Homescreen pins go after the removal succeeded; if `remove` throws, they stay.
      unpinByDashboard(id);
    },
    (list) => list.filter((dashboard) => dashboard.id !== id),
  );
}

export async function renameDashboardFolder(folderId: string, typedName: string): Promise<void> {
  const name = typedName.trim();
  if (name === '') return;
  // The list takes the name from the answer, not the typed one, so it shows what the service
  // stored.
  await dashboardsStore.mutate(
    (orgId) => service.renameFolder(orgId, folderId, name),
    (list, folder) => inFolder(list, folderId, { folderName: folder.name }),
  );
}

/** The folder goes, its dashboards stay. */
export async function disbandDashboardFolder(folderId: string): Promise<void> {
  // Clears both the id and the name, since each dashboard carries its own copy of the two.
  await dashboardsStore.mutate(
    (orgId) => service.removeFolder(orgId, folderId),
    (list) => inFolder(list, folderId, { folderId: null, folderName: null }),
  );
}

/** For mutations that return the updated dashboard. */
function replaceByAnswer(
  send: (orgId: string) => Promise<DashboardRecord>,
): Promise<Dashboard | undefined> {
  // Gives undefined when the store has no result, which the callers check before tracking.
  return dashboardsStore.mutate(async (orgId) => fromApi(await send(orgId)), withChanged);
}

function withChanged(list: Dashboard[], changed: Dashboard): Dashboard[] {
  // Replaces in place and keeps the order. A dashboard no longer in the list isn't added back.
  return list.map((one) => (one.id === changed.id ? changed : one));
}

function inFolder(list: Dashboard[], folderId: string, changed: Partial<Dashboard>): Dashboard[] {
  // A folder has no entry of its own in this list, so a change to it is written to each dashboard
  // inside; the others keep their identity.
  return list.map((one) => (one.folderId === folderId ? { ...one, ...changed } : one));
}
