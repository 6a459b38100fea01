/*
 * Holds the suggestions, watch templates and focus items of each tenant, all from one request. A
 * mounted view subscribes, which loads the lists if they are stale. While the service is still
 * building them, each load schedules the next one, until lists arrive, the waiting window closes
 * or the last view leaves. The reading hooks select from the shared entry and trigger nothing
 * themselves.
 */
import { useEffect } from 'react';
import { agent } from '@/api/agent/agent';
import type { AgentSuggestion, FocusItem, WatchTemplate } from '@/api/agent/starters';
import { isRecord } from '@/lib/isRecord';
import {
  createSessionMap,
  createSessionStore,
  onSessionReset,
  sessionGuard,
} from '@/lib/state/sessionReset';
import { sameJson } from '@/lib/state/store';
import { chatTenantKey, type ChatTenant } from '@/session/chatTenant';
import { cleanFocus, cleanSuggestions, cleanWatch } from './cleanStarters';

export type SuggestionsState = 'loading' | 'ready' | 'none';

type Lists = { items: AgentSuggestion[]; watch: WatchTemplate[]; focus: FocusItem[] };

type Entry = Lists & {
  fetchedAt: number;
  /** Set while the service is still building the lists. */
  waitingSince: number | null;
  /**
   * Tells a wait that ran out from one that never began, since waitingSince is null in both cases.
   */
  gaveUp: boolean;
};

const SUGGESTIONS_REFRESH_MS = 600_000;
const SUGGESTIONS_PENDING_RETRY_MS = 4_000;
const SUGGESTIONS_PENDING_WINDOW_MS = 90_000;
const EMPTY: Lists = { items: [], watch: [], focus: [] };

const entries = createSessionStore<Partial<Record<string, Entry>>>({});
const loads = createSessionMap<string, Promise<void>>();
const timers = new Map<string, ReturnType<typeof setTimeout>>();
/** Belongs to mounted views, which unsubscribe themselves. */
const subscribers = new Map<string, number>();
// A timer left from the old session would otherwise load for a tenant who has signed out.
onSessionReset(() => timers.forEach(clearTimeout));

const isWaiting = (entry?: Entry) => entry?.waitingSince != null;

/** Loads the tenant's lists unless they are fresh. Never rejects. */
export function refreshSuggestions(tenant: ChatTenant): Promise<void> {
  const entry = entries.get()[chatTenantKey(tenant)];
  // A waiting entry is stale after 4 seconds, any other after 10 minutes, including one that gave
  // up.
  const maxAge = isWaiting(entry) ? SUGGESTIONS_PENDING_RETRY_MS : SUGGESTIONS_REFRESH_MS;
  if (!entry || Date.now() - entry.fetchedAt >= maxAge) return loadOnce(tenant);
  // A view that comes back between two polls must keep them going, or its skeleton would stay.
  schedulePoll(tenant);
  return Promise.resolve();
}

function loadOnce(tenant: ChatTenant): Promise<void> {
  const key = chatTenantKey(tenant);
  const loading = loads.get(key) ?? load(tenant, key);
  loads.set(key, loading);
  return loading;
}

async function load(tenant: ChatTenant, key: string) {
  const isSameSession = sessionGuard();
  const old = entries.get()[key];
  const before = old ?? EMPTY;
  // A failed request keeps the old lists and the old waiting state, so one error during a build
  // doesn't end the polling.
  const { lists, building } = await agent
    .suggestions(tenant.orgId)
    .then(readReply, () => ({ lists: before, building: isWaiting(old) }));
  if (!isSameSession()) return;

  const now = Date.now();
  // The window runs from the first unfinished reply, not from the latest: with replies at 0, 4, 8
  // seconds and so on, the one at 92 gives up.
  const since = old?.waitingSince ?? now;
  // After giving up, another unfinished reply doesn't open a new window, or the skeleton would
  // return for 90 seconds.
  const gaveUp = building && (old?.gaveUp === true || now - since >= SUGGESTIONS_PENDING_WINDOW_MS);
  // Keeps the old array when its content is equal, so that views selecting it see no change.
  const reuse = <Name extends keyof Lists>(name: Name) =>
    sameJson(before[name], lists[name]) ? before[name] : lists[name];
  loads.delete(key);
  entries.set({
    ...entries.get(),
    [key]: {
      items: reuse('items'),
      watch: reuse('watch'),
      focus: reuse('focus'),
      fetchedAt: now,
      waitingSince: building && !gaveUp ? since : null,
      gaveUp,
    },
  });
  // Must follow the store update, because it reads the new waiting state to decide whether to go
  // on.
  schedulePoll(tenant);
}

function readReply(reply: unknown): { lists: Lists; building: boolean } {
  const lists = {
    items: cleanSuggestions(reply),
    watch: cleanWatch(reply),
    focus: cleanFocus(reply),
  };
  // A null time alone isn't enough: if any usable item came along, the lists are shown at once.
  const building = isRecord(reply) && reply.generated_at === null && sameJson(lists, EMPTY);
  return { lists, building };
}

function schedulePoll(tenant: ChatTenant) {
  const key = chatTenantKey(tenant);
  // Clearing first leaves one timer per tenant, however many views call this.
  clearTimeout(timers.get(key));
  if (!isWaiting(entries.get()[key]) || !subscribers.get(key)) return;
  timers.set(
    key,
    setTimeout(() => void loadOnce(tenant), SUGGESTIONS_PENDING_RETRY_MS),
  );
}

/**
 * Counts the views per tenant, so that two screens share one polling loop and the first to leave
 * doesn't stop it.
 */
function subscribe(tenant: ChatTenant): () => void {
  const key = chatTenantKey(tenant);
  const count = (step: number) => subscribers.set(key, (subscribers.get(key) ?? 0) + step);
  count(1);
  void refreshSuggestions(tenant);
  return () => {
    count(-1);
    // A load still under way stores its result later, but then finds no subscriber and schedules
    // nothing.
    if (!subscribers.get(key)) clearTimeout(timers.get(key));
  };
}

function useEntry<Slice>(tenant: ChatTenant | null, select: (entry?: Entry) => Slice): Slice {
  return entries.useSelector((all) => select(tenant ? all[chatTenantKey(tenant)] : undefined));
}

/** The one hook here that loads; the others only read. */
export function useAgentSuggestions(tenant: ChatTenant | null, enabled: boolean) {
  const { orgId, userId } = tenant ?? {};
  // Depends on the two ids rather than the tenant object, so a new object with the same ids
  // doesn't subscribe again.
  useEffect(
    () => (orgId && userId && enabled ? subscribe({ orgId, userId }) : undefined),
    [orgId, userId, enabled],
  );
  return useEntry(tenant, (entry) => (entry ?? EMPTY).items);
}

export function useAgentWatch(tenant: ChatTenant | null) {
  return useEntry(tenant, (entry) => (entry ?? EMPTY).watch);
}

export function useAgentFocus(tenant: ChatTenant | null) {
  return useEntry(tenant, (entry) => (entry ?? EMPTY).focus);
}

export function useAgentSuggestionsState(tenant: ChatTenant | null): SuggestionsState {
  return useEntry(tenant, (entry) => {
    if (!tenant) return 'none';
    if (!entry || isWaiting(entry)) return 'loading';
    // Focus items don't count here: a tenant with nothing else gets 'none'.
    return entry.items.length + entry.watch.length > 0 ? 'ready' : 'none';
  });
}
