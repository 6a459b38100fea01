import { agent } from '@/api/agent/agent';
import type { Assignment } from '@/api/agent/assignment';
import { errorCodeOf } from '@/lib/errorCode';
import {
  createSessionMap,
  createSessionStore,
  onSessionReset,
  sessionGuard,
} from '@/lib/state/sessionReset';
import { sameJson } from '@/lib/state/store';
import { useForegroundPoll } from '@/ui/timing/foregroundPoll';

const UNREAD_POLL_MS = 60_000;

/** Every assignment that any screen has seen. The lists hold these same objects. */
const byId = createSessionStore<Partial<Record<string, Assignment>>>({});
const lists = createSessionStore<Partial<Record<string, Assignment[]>>>({});
const loads = createSessionMap<string, Promise<Assignment>>();
const missing = new Set<string>();
/** Counts stored records: a list requested before the last one may not contain it. */
let changes = 0;
onSessionReset(() => missing.clear());

export function isListedAssignment({ status }: Assignment): boolean {
  return status === 'active' || status === 'paused';
}

export function getAssignment(id: string): Assignment | null {
  return byId.get()[id] ?? null;
}

/** Whether the service said at the last load that it no longer knows the assignment. */
export function isMissingAssignment(id: string): boolean {
  return missing.has(id);
}

/** Stores a record and returns the stored object: the old one when nothing changed. */
export function rememberAssignment(orgId: string, fresh: Assignment): Assignment {
  missing.delete(fresh.id);
  invalidateLoad(orgId, fresh.id);
  const stored = reuseStored(fresh);
  if (stored !== getAssignment(stored.id)) {
    changes += 1;
    byId.set({ ...byId.get(), [stored.id]: stored });
  }

  const list = lists.get()[orgId];
  if (!list) return stored;
  const place = list.findIndex(({ id }) => id === stored.id);
  if (!isListedAssignment(stored))
    setList(
      orgId,
      list.filter(({ id }) => id !== stored.id),
    );
  else setList(orgId, place < 0 ? [stored, ...list] : list.with(place, stored));
  return stored;
}

const loadKey = (orgId: string, id: string) => `${orgId}:${id}`;

/** Call after a change: the reply to a load that began before it would undo it on screen. */
export function invalidateLoad(orgId: string, id: string): void {
  loads.delete(loadKey(orgId, id));
}

/** Calls for the same assignment share one request. */
export function loadAssignment(orgId: string, id: string): Promise<Assignment> {
  const key = loadKey(orgId, id);
  const running = loads.get(key);
  if (running) return running;
  const isNewest = () => loads.get(key) === load;
  const load: Promise<Assignment> = agent.assignments.get(orgId, id).then(
    (fresh) => (isNewest() ? rememberAssignment(orgId, fresh) : (getAssignment(id) ?? fresh)),
    (error: unknown) => {
      if (isNewest()) {
        invalidateLoad(orgId, id);
        if (errorCodeOf(error) === 'AGENT_ASSIGNMENT_NOT_FOUND') missing.add(id);
      }
      throw error;
    },
  );
  loads.set(key, load);
  return load;
}

export async function refreshAssignments(orgId: string): Promise<Assignment[]> {
  const isSameSession = sessionGuard();
  const known = changes;
  const reply = await agent.assignments.list(orgId);
  if (!isSameSession()) return [];
  // A poll that was overtaken by a pause or a delete would undo it on screen until the next one.
  const current = lists.get()[orgId];
  if (current && known !== changes) return current;

  const list = reply.filter(isListedAssignment).map(reuseStored);
  const changed = list.filter((assignment) => assignment !== getAssignment(assignment.id));
  if (changed.length > 0) {
    byId.set({ ...byId.get(), ...Object.fromEntries(changed.map((one) => [one.id, one])) });
  }
  setList(orgId, list);
  return list;
}

/** Local only: the thread tells the service by marking its dialog as read. */
export function markAssignmentSeen(orgId: string, id: string): void {
  const stored = getAssignment(id);
  if (stored?.unread) rememberAssignment(orgId, { ...stored, unread: false });
}

/** Local only. */
export function forgetAssignment(orgId: string, id: string): void {
  const stored = getAssignment(id);
  if (stored) rememberAssignment(orgId, { ...stored, status: 'deleted' });
}

export function useAssignment(id: string | null | undefined): Assignment | null {
  return byId.useSelector((all) => (id ? (all[id] ?? null) : null));
}

/** `select` must return the same value while its input stays the same. */
export function useAssignmentByDialogSlice<Slice>(
  dialogId: string | null | undefined,
  select: (assignment: Assignment | null) => Slice,
): Slice {
  return byId.useSelector((all) => {
    const isOfDialog = (one?: Assignment) =>
      one && one.dialog_id === dialogId && isListedAssignment(one);
    return select(dialogId ? (Object.values(all).find(isOfDialog) ?? null) : null);
  });
}

export function useAssignmentByDialog(dialogId: string | null | undefined): Assignment | null {
  return useAssignmentByDialogSlice(dialogId, (assignment) => assignment);
}

/** Null until the organisation's list has loaded. */
export function useAssignmentList(orgId: string | null): Assignment[] | null {
  return lists.useSelector((all) => (orgId ? (all[orgId] ?? null) : null));
}

export function agentUnreadCount(list: readonly Assignment[] | null): number {
  return list?.filter(({ unread, broken_reason }) => unread || broken_reason).length ?? 0;
}

/** The tab's badge, refreshed every minute. */
export function useAgentUnread(orgId: string | null): number {
  useForegroundPoll(() => orgId && refreshAssignments(orgId), {
    enabled: orgId !== null,
    intervalMs: UNREAD_POLL_MS,
    restartKey: orgId,
  });
  return agentUnreadCount(useAssignmentList(orgId));
}

function reuseStored(fresh: Assignment): Assignment {
  const stored = getAssignment(fresh.id);
  return stored && sameJson(stored, fresh) ? stored : fresh;
}

function setList(orgId: string, next: Assignment[]) {
  const old = lists.get()[orgId];
  if (old?.length === next.length && old.every((one, place) => one === next[place])) return;
  lists.set({ ...lists.get(), [orgId]: next });
}
