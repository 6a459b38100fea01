import { reports } from '@/api/assistant/reports';
import { onWantedLocaleChange } from '@/i18n/locale';
import type { LoadState } from '@/lib/state/loadState';
import { apiEnabled } from '@/platform/network/service';
import { notifications } from '@/platform/system/notifications';
import type { ReceivedPush } from '@/platform/system/notifications.types';
import { getCurrentOrgId } from './currentOrg';
import { DEMO_FEED } from './demo/feed';
import { feedItemFromRecord, type FeedItem } from './feedItem';
import type { AgentThreadTarget } from './intents/agentIntents';
import { clearPendingPulseNotification } from './intents/notificationIntents';
import { createOrgScopedStore } from './orgs/orgScopedStore';

/** The service announces a push a little before its feed holds the notification. */
const RELOAD_AFTER_PUSH_MS = 750;

type Feed = { items: FeedItem[] | null; unreadCount: number };

const feed = createOrgScopedStore<Feed>({
  async load(orgId) {
    const [records, unread] = await Promise.all([
      reports.notifications(orgId),
      reports.unreadCount(orgId).catch(() => null),
    ]);
    return {
      items: records.map((record) => feedItemFromRecord(record)),
      unreadCount: unread?.count ?? records.filter(({ is_read }) => !is_read).length,
    };
  },
  empty: { items: null, unreadCount: 0 },
  demo: { items: null, unreadCount: demoUnreadCount() },
  isEmpty: ({ items }) => items === null,
});

feed.subscribe(() => {
  const { unreadCount } = feed.get();
  // Android takes a badge of 0 as a request to remove every notification that it shows.
  if (apiEnabled && unreadCount !== 0) notifications.setBadge(unreadCount);
});

export const useFeed = () => feed.useValue().items;
export const getFeed = () => feed.get().items;
export const useUnreadCount = () => feed.useValue().unreadCount;

export function useFeedLoadState(): LoadState {
  return { ...feed.useLoadState(), refreshing: feed.useRefreshing() };
}

export function getFeedLoadState(): LoadState {
  return { ...feed.getLoadState(), refreshing: feed.isRefreshing() };
}

/** Reloads the current organisation's notifications. */
export async function refreshFeed(): Promise<void> {
  if (apiEnabled && !getCurrentOrgId()) clearFeed();
  else await feed.refresh();
}

export async function markFeedRead(id: string): Promise<void> {
  const orgId = getCurrentOrgId();
  await feed.mutateOptimistically(
    // No rollback: the refresh below shows what the service has.
    (ofOrg) => reports.markNotificationRead(ofOrg, id).catch(() => {}),
    (held) => withItemRead(held, id),
  );
  if (orgId && orgId === getCurrentOrgId()) await refreshFeed().catch(() => {});
}

function withItemRead(held: Feed, id: string): Feed {
  if (!held.items?.some((item) => item.id === id && !item.isRead)) return held;
  return {
    items: held.items.map((item) => (item.id === id ? { ...item, isRead: true } : item)),
    unreadCount: Math.max(0, held.unreadCount - 1),
  };
}

/** The conversation whose answer a notification announces; null for every other one. */
export async function notificationConversationId(id: string | null): Promise<string | null> {
  const item = await findItem(id);
  return item?.kind === 'ai_answer' ? item.targetId : null;
}

/** The notification of the latest answer in a conversation. */
export async function answerNotificationId(conversationId: string): Promise<string | null> {
  // What is held may be an earlier answer's.
  await reload();
  const answer = getFeed()?.find(
    ({ kind, targetId }) => kind === 'ai_answer' && targetId === conversationId,
  );
  return answer?.id ?? null;
}

export async function notificationAgentThread(
  id: string | null,
): Promise<AgentThreadTarget | null> {
  return (await findItem(id))?.agentThread ?? null;
}

/** Forgets the notifications, and the requests to open one. */
export function clearFeed(): void {
  feed.reset();
  clearPendingPulseNotification();
}

// Survives logout: the listeners serve whoever is signed in.
let syncInstalled = false;

/** Refreshes the feed on every push and in another language. */
export function installNotificationFeedSync(): void {
  if (!apiEnabled || syncInstalled) return;
  syncInstalled = true;
  notifications.onReceived((push) => {
    const unreadCount = push.badge;
    if (unreadCount !== null && concernsCurrentOrg(push)) {
      feed.update((held) => ({ ...held, unreadCount }));
    }
    setTimeout(refreshQuietly, RELOAD_AFTER_PUSH_MS);
  });
  onWantedLocaleChange(refreshQuietly);
}

function refreshQuietly() {
  refreshFeed().catch(() => {});
}

function concernsCurrentOrg({ data }: ReceivedPush): boolean {
  const orgId = (data as { org_id?: unknown } | null | undefined)?.org_id;
  return typeof orgId !== 'string' || orgId === getCurrentOrgId();
}

async function findItem(id: string | null): Promise<FeedItem | undefined> {
  const held = () => getFeed()?.find((item) => item.id === id);
  if (id && !held()) await reload();
  return held();
}

async function reload(): Promise<void> {
  refreshQuietly();
  // A tapped push also brings the client to the front, which starts a newer refresh.
  await feed.settled();
}

function demoUnreadCount(): number {
  return DEMO_FEED.filter((item) => item.day === DEMO_FEED[0]?.day).length;
}
