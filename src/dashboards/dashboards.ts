import { dashboards as service } from '../api/dashboards/dashboards';
import { createLatestRequest } from '../lib/latestRequest';
import { failedState, refreshingState, type LoadState } from '../lib/loadState';
import { createStore } from '../lib/store';
import { apiEnabled } from '../platform/network/service';
import { getCurrentOrgId, useCurrentOrgId, useCurrentOrgObject } from '../session/currentOrg';
import { fromApi, type Dashboard } from './dashboard';

type Held = { orgId: string | null; list: Dashboard[] };
type Edit = (list: Dashboard[]) => Dashboard[];

const NONE: Dashboard[] = [];
const NOTHING_HELD: Held = { orgId: null, list: NONE };
const NOTHING_LOADED: LoadState = { orgId: null, status: 'idle' };

const held = createStore(NOTHING_HELD);
const loadState = createStore(NOTHING_LOADED);
const requests = createLatestRequest();
const sessions = createLatestRequest();
/** Kept by each change, and asked when its reply is there: whether the same user is still signed in. */
let isThisSession = sessions.begin();
/** Counts the changes made from here: a list that was asked for before the last one may not know of it. */
let changes = 0;
let ahead: { orgId: string; ended: Promise<void> } | null = null;
/** Shown already while the service has yet to take them. */
const earlyEdits = new Set<Edit>();

export const useDashboards = () => listOf(useCurrentOrgObject()?.id, held.useValue());
export const getDashboards = () => listOf(getCurrentOrgId(), held.get());
export const useDashboardNames = () => useDashboards().map(({ name }) => name);
export const getDashboardNames = () => getDashboards().map(({ name }) => name);
export const useDashboardsLoadState = () => stateOf(useCurrentOrgId(), loadState.useValue());
export const getDashboardsLoadState = () => stateOf(getCurrentOrgId(), loadState.get());

/** Fetches the dashboards of the current organisation, or of the one that is about to be it. */
export async function refreshDashboards(ofOrg = getCurrentOrgId()): Promise<void> {
  const owner = claimList(ofOrg);
  if (!owner) return;
  const { orgId } = owner;
  const isLatest = requests.begin();
  const isWanted = () => isLatest() && owner.isStillShown();
  loadState.set(refreshingState(loadState.get(), orgId));
  try {
    const list = await loadWithoutChanges(orgId, isWanted);
    if (!isWanted()) return;
    held.setIfChanged({ orgId, list: [...earlyEdits].reduce((shown, edit) => edit(shown), list) });
    loadState.setIfChanged({ orgId, status: 'ready' });
  } catch (error) {
    const hasData = held.get().list.length > 0;
    if (isWanted()) loadState.set(failedState(loadState.get(), orgId, hasData));
    throw error;
  }
}

/** Asks for the list of the organisation that the client is about to open with. */
export function fetchDashboardsAhead(orgId: string): void {
  ahead = { orgId, ended: refreshDashboards(orgId).catch(() => {}) };
}

/** Fetches the list for a screen that has just come, unless that was done ahead. Never rejects. */
export function dashboardsSettled(): Promise<void> {
  const asked = ahead;
  ahead = null;
  const isAsked = asked !== null && asked.orgId === getCurrentOrgId();
  return isAsked ? asked.ended : refreshDashboards().catch(() => {});
}

/** Forgets the dashboards of whoever was signed in. */
export function resetDashboardSessionState(): void {
  requests.drop(); // a reply still under way belongs to whoever just signed out
  isThisSession = sessions.begin();
  ahead = null;
  held.set(NOTHING_HELD);
  loadState.set(NOTHING_LOADED);
}

/**
 * Sends a change of the list and shows it once the service has taken it. Gives nothing where there is nobody to
 * send it to, and where the user has moved on meanwhile: it was made then, but is not to be seen here.
 */
export async function changeList<Reply>(
  send: (orgId: string) => Promise<Reply>,
  apply: (list: Dashboard[], reply: Reply) => Dashboard[],
): Promise<Reply | undefined> {
  const owner = claimList();
  if (!owner) return undefined;
  const reply = await send(owner.orgId);
  if (!owner.isStillShown()) return undefined;
  editList((list) => apply(list, reply));
  return reply;
}

/** Shows a change of the list at once, and takes it back when the service refuses it. */
export async function changeListEarly(
  send: (orgId: string) => Promise<unknown>,
  edit: Edit,
  undo: Edit,
): Promise<void> {
  const owner = claimList();
  if (!owner) return;
  earlyEdits.add(edit);
  editList(edit);
  try {
    await send(owner.orgId);
  } catch (error) {
    if (owner.isStillShown()) editList(undo);
    throw error;
  } finally {
    earlyEdits.delete(edit);
    changes += 1;
  }
}

/** Makes the list that of the organisation, and tells later on whether it still is. */
function claimList(orgId = getCurrentOrgId()) {
  if (!apiEnabled || !orgId) return null;
  if (held.get().orgId !== orgId) held.set({ orgId, list: NONE });
  const isSameSession = isThisSession;
  return {
    orgId,
    isStillShown: () =>
      isSameSession() &&
      held.get().orgId === orgId &&
      // None is current yet when the list was asked for ahead.
      [orgId, null].includes(getCurrentOrgId()),
  };
}

/** Asks again for as long as something was changed while the list was on its way. */
async function loadWithoutChanges(orgId: string, isWanted: () => boolean): Promise<Dashboard[]> {
  for (;;) {
    const known = changes;
    const list = (await service.list(orgId)).map(fromApi);
    if (known === changes || !isWanted()) return list;
  }
}

function editList(edit: Edit) {
  changes += 1;
  held.set({ ...held.get(), list: edit(held.get().list) });
}

function listOf(orgId: string | null | undefined, { orgId: owner, list }: Held): Dashboard[] {
  return owner === orgId ? list : NONE;
}

function stateOf(orgId: string | null, state: LoadState): LoadState {
  if (!apiEnabled) return { orgId, status: 'ready' };
  return state.orgId === orgId ? state : { orgId, status: 'idle' };
}
