import type { EditIds } from '@/api/organisation/grants';
import { getDashboards } from '@/dashboards/dashboards';
import { mergeIds, toggleIds } from '@/lib/idLists';
import { createSessionStore } from '@/lib/state/sessionReset';
import { getOrgMembers } from '@/session/members';
import { grantsSource } from './grantsSource';

/** A member's list holds dashboards, a dashboard's list members. */
export type ListOwner = { userId: string } | { dashboardId: string };

/** Access that the user has given or taken away here. */
type AccessChange = {
  userId: string;
  dashboardId: string;
  allowed: boolean;
  /** Its number among the saved ones; none while it is being saved. */
  savedAs?: number;
};

type AccessList = {
  ids: string[];
  /** How many changes had been saved when it was asked for. It may lack the later ones. */
  savedBefore: number;
};

const changes = createSessionStore<AccessChange[]>([]);
// Survives logout: it only ever counts up.
let savedCount = 0;

export const useAccessChanges = changes.useValue;

export async function loadAccess(orgId: string, owner: ListOwner): Promise<AccessList> {
  const savedBefore = savedCount;
  const ids =
    'userId' in owner
      ? await grantsSource.ofMember(orgId, owner.userId)
      : await grantsSource.ofDashboard(orgId, owner.dashboardId);
  return { ids, savedBefore };
}

/** A loaded list with the changes that it may lack, whichever screen they were made on. */
export function withChanges(
  { ids, savedBefore }: AccessList,
  owner: ListOwner,
  made: readonly AccessChange[] = changes.get(),
): string[] {
  return made
    .filter(({ savedAs = Infinity }) => savedAs > savedBefore)
    .reduce((list, { userId, dashboardId, allowed }) => {
      if ('userId' in owner)
        return owner.userId === userId ? toggleIds(list, [dashboardId], allowed) : list;
      return owner.dashboardId === dashboardId ? toggleIds(list, [userId], allowed) : list;
    }, ids);
}

/**
 * Shows a change at once on every screen, and resolves to the list that it led to. A failure takes it back. Undefined
 * when there was nothing to change, or the member or the dashboard has gone meanwhile.
 */
export async function changeAccess(
  orgId: string,
  owner: ListOwner,
  before: string[],
  edit: EditIds,
): Promise<AccessList | undefined> {
  const after = edit(before);
  const toChange = (id: string): AccessChange => ({
    userId: id,
    dashboardId: id,
    ...owner,
    allowed: after.includes(id),
  });
  const own = [...before, ...after]
    .filter((id) => before.includes(id) !== after.includes(id))
    .map(toChange);
  if (own.length === 0) return undefined;
  const merge: EditIds = (newest) => mergeIds(newest, before, after);
  changes.set([...changes.get(), ...own]);
  try {
    const ids =
      'userId' in owner
        ? await grantsSource.changeForMember(orgId, owner.userId, merge)
        : await grantsSource.changeForDashboard(orgId, owner.dashboardId, merge);
    const savedAs = (savedCount += 1);
    changes.set(changes.get().map((one) => (own.includes(one) ? { ...one, savedAs } : one)));
    return { ids, savedBefore: savedAs };
  } catch (error) {
    changes.set(changes.get().filter((one) => !own.includes(one)));
    if (own.every(isGone)) return undefined;
    throw error;
  }
}

const isGone = ({ userId, dashboardId }: AccessChange) =>
  !getOrgMembers().some(({ user_id }) => user_id === userId) ||
  !getDashboards().some(({ id }) => id === dashboardId);
