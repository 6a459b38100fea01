import { AppState } from 'react-native';
import { reports } from '../api/assistant/reports';
import { createLatestRequest } from '../lib/latestRequest';
import type { LoadState } from '../lib/loadState';
import { createStore } from '../lib/store';
import { notifications } from '../platform/system/notifications';
import type { ReceivedPush } from '../platform/system/notifications.types';
import { apiEnabled } from '../platform/network/service';
import type { AgentThreadTarget } from './agentIntents';
import { getCurrentOrgId } from './currentOrg';
import { DEMO_FEED } from './demo/feed';
import { feedItemFromRecord, type FeedItem } from './feedItem';
import { clearPendingNotifications, clearPendingPulseNotification } from './notificationIntents';

/** The service announces a push a little before its feed holds the notification. */
const RELOAD_AFTER_PUSH_MS = 750;

const NOTHING_LOADED: LoadState = {
  orgId: null,
  status: apiEnabled ? 'idle' : 'ready',
  refreshing: false,
};

const items = createStore<FeedItem[] | null>(null);
const loadState = createStore(NOTHING_LOADED);
const unreadCount = createStore(apiEnabled ? 0 : demoUnreadCount());
const requests = createLatestRequest();
let loadedOrgId: string | null = null;
/** The newest reload. An older one may end without having stored anything. */
let newestReload = Promise.resolve();

export const useFeed = items.useValue;
export const getFeed = items.get;
export const useFeedLoadState = loadState.useValue;
export const getFeedLoadState = loadState.get;
export const useUnreadCount = unreadCount.useValue;

/** Fetches the notifications of the current organisation. */
export function refreshFeed(): Promise<void> {
  newestReload = reload();
  return newestReload;
}

async function reload(): Promise<void> {
  if (!apiEnabled) return;
  const orgId = getCurrentOrgId();
  if (!orgId) return clearFeed();
  const isLatest = requests.begin();
  const isWanted = () => isLatest() && orgId === getCurrentOrgId();
  const isShown = loadedOrgId === orgId && items.get() !== null;
  if (!isShown) {
    items.set(null);
    setUnreadCount(0);
  }
  loadState.set({ orgId, status: isShown ? 'ready' : 'loading', refreshing: true });
  try {
    const [records, unread] = await Promise.all([
      reports.notifications(orgId),
      reports.unreadCount(orgId),
    ]);
    if (!isWanted()) return;
    loadedOrgId = orgId;
    items.setIfChanged(records.map((record) => feedItemFromRecord(record)));
    setUnreadCount(unread.count);
    loadState.set({ orgId, status: 'ready', refreshing: false });
  } catch (error) {
    const status = isShown ? 'ready' : 'error';
    if (isWanted()) loadState.set({ orgId, status, refreshing: false });
    throw error;
  }
}

export async function markFeedRead(id: string): Promise<void> {
  requests.drop(); // a reload under way would bring the item back as unread
  const item = items.get()?.find((held) => held.id === id);
  if (item && !item.isRead) {
    items.set(
      items.get()?.map((held) => (held === item ? { ...held, isRead: true } : held)) ?? null,
    );
    setUnreadCount(Math.max(0, unreadCount.get() - 1));
  }
  const orgId = getCurrentOrgId();
  if (!apiEnabled || !orgId) return;
  await reports.markNotificationRead(orgId, id).catch(() => {});
  if (orgId === getCurrentOrgId()) await refreshFeed().catch(() => {});
}

/** The conversation whose answer a notification announces; null for every other one. */
export async function notificationConversationId(id: string | null): Promise<string | null> {
  const item = await findItem(id);
  return item?.kind === 'ai_answer' ? item.targetId : null;
}

export async function notificationAgentThread(
  id: string | null,
): Promise<AgentThreadTarget | null> {
  return (await findItem(id))?.agentThread ?? null;
}

/** Forgets the notifications of whoever was signed in, and the requests to open one. */
export function clearFeed(): void {
  requests.drop(); // a reply still under way belongs to whoever just signed out
  loadedOrgId = null;
  items.set(null);
  setUnreadCount(0);
  loadState.set(NOTHING_LOADED);
  clearPendingNotifications();
  clearPendingPulseNotification();
}

let syncInstalled = false;

/** Keeps the feed up to date from now on: with every push, and whenever the client comes to the front. */
export function installNotificationFeedSync(): void {
  if (!apiEnabled || syncInstalled) return;
  syncInstalled = true;
  notifications.onReceived((push) => {
    if (push.badge !== null && concernsCurrentOrg(push)) setUnreadCount(push.badge);
    setTimeout(refreshQuietly, RELOAD_AFTER_PUSH_MS);
  });
  AppState.addEventListener('change', (state) => {
    if (state === 'active') refreshQuietly();
  });
}

function refreshQuietly() {
  refreshFeed().catch(() => {});
}

function concernsCurrentOrg({ data }: ReceivedPush): boolean {
  const orgId = (data as { org_id?: unknown } | null | undefined)?.org_id;
  return typeof orgId !== 'string' || orgId === getCurrentOrgId();
}

function setUnreadCount(count: number) {
  unreadCount.set(count);
  // Android takes a badge of 0 as the wish to remove every notification that it shows.
  if (apiEnabled && count !== 0) notifications.setBadge(count);
}

async function findItem(id: string | null): Promise<FeedItem | undefined> {
  const held = () => items.get()?.find((item) => item.id === id);
  if (!id || held()) return held();
  let awaited = refreshFeed();
  await awaited.catch(() => {});
  // A push that is tapped also brings the client to the front, and with that a newer reload.
  while (awaited !== newestReload) {
    awaited = newestReload;
    await awaited.catch(() => {});
  }
  return held();
}

function demoUnreadCount(): number {
  return DEMO_FEED.filter((item) => item.day === DEMO_FEED[0]?.day).length;
}
