/*
 * Tests the notification feed against a service that holds each request until the test answers or
 * refuses it, which puts the order of the replies under the test's control. Each test starts in
 * organisation `a` with one unread and one read item. The mocked notifications module records the
 * badges and hands over the push listener, so a test can deliver pushes itself.
 */
import { renderHook } from '@testing-library/react-native';
import type { ReceivedPush } from '@/platform/system/notifications.types';
import { setCurrentOrg } from './currentOrg';
import {
  clearFeed,
  getFeed,
  getFeedLoadState,
  installNotificationFeedSync,
  markFeedRead,
  notificationConversationId,
  refreshFeed,
  useUnreadCount,
} from './feed';
import { answer, forgetRequests, refuse, sent, settle } from './testing/heldService';

/**
 * The `mock` prefix is what lets Jest's hoisted factories refer to these variables.
 */
const mockBadges: number[] = [];
let mockReceive: (push: ReceivedPush) => void;

jest.mock('@/api/client', () => jest.requireActual('./testing/heldService'));
jest.mock('@/platform/network/service', () => ({
  API_BASE: 'https://api.test',
  apiEnabled: true,
}));
jest.mock('@/platform/system/notifications', () => ({
  notifications: {
    setBadge: (count: number) => mockBadges.push(count),
    onReceived: (listener: typeof mockReceive) => void (mockReceive = listener),
  },
}));

const record = (id: string, more = {}) => ({
  id,
  kind: 'news',
  title: id,
  body_md: '',
  created_at: '2026-03-01T09:00:00Z',
  is_read: false,
  target_id: null,
  ...more,
});

/**
 * One refresh asks for both the list and the count, and finishes only when each has its reply.
 */
async function reply(orgId: string, records: object[], count: number) {
  await answer(`GET /orgs/${orgId}/notifications`, records);
  await answer(`GET /orgs/${orgId}/notifications/unread-count`, { count });
}

async function unread() {
  const { result, unmount } = await renderHook(useUnreadCount);
  await unmount();
  return result.current;
}

/**
 * A star marks an unread item, as in `n1*`.
 */
const shown = () => getFeed()?.map(({ id, isRead }) => id + (isRead ? '' : '*'));

beforeEach(async () => {
  clearFeed();
  setCurrentOrg('a');
  // Switching the organisation may send requests of its own; they are settled and forgotten so
  // that they don't mix with those of the test.
  await settle();
  forgetRequests();
  mockBadges.length = 0;
  const loading = refreshFeed();
  await reply('a', [record('n1'), record('n2', { is_read: true })], 1);
  await loading;
});

test('a refresh keeps what is shown, also when it fails', async () => {
  const refreshing = refreshFeed();
  expect(getFeedLoadState()).toEqual({ orgId: 'a', status: 'ready', refreshing: true });
  await refuse('GET /orgs/a/notifications');
  await expect(refreshing).rejects.toThrow('NETWORK');
  expect(shown()).toEqual(['n1*', 'n2']);
  expect(getFeedLoadState()).toEqual({ orgId: 'a', status: 'ready', refreshing: false });
});

test('notifications come without the count of unread ones, too', async () => {
  const refreshing = refreshFeed();
  await answer('GET /orgs/a/notifications', [record('n3'), record('n1'), record('n2')]);
  // With the count refused, the feed counts the unread records instead, and all three are unread
  // by default.
  await refuse('GET /orgs/a/notifications/unread-count');
  await refreshing;
  expect([shown(), await unread()]).toEqual([['n3*', 'n1*', 'n2*'], 3]);
});

test('another organisation starts empty and takes no late reply', async () => {
  const late = refreshFeed();
  setCurrentOrg('b');
  const loading = refreshFeed();
  expect([getFeed(), await unread(), getFeedLoadState().status]).toEqual([null, 0, 'loading']);
  // The reply for `a` arrives after the switch and must not fill the feed of `b`.
  await reply('a', [record('n1')], 1);
  await late;
  expect(getFeed()).toBeNull();
  await reply('b', [record('n9')], 4);
  await loading;
  expect([shown(), await unread()]).toEqual([['n9*'], 4]);
});

test('nothing comes back after a sign-out', async () => {
  const late = refreshFeed();
  clearFeed();
  await reply('a', [record('n1')], 1);
  await late;
  expect([getFeed(), await unread()]).toEqual([null, 0]);
});

test('an item stays read although an older reload still calls it unread', async () => {
  const late = refreshFeed();
  const marking = markFeedRead('n1');
  expect([shown(), await unread()]).toEqual([['n1', 'n2'], 0]);
  // Both replies still call `n1` unread while the request that marks it is unanswered.
  await reply('a', [record('n1')], 1);
  await reply('a', [record('n1')], 1);
  await late;
  expect([shown(), await unread()]).toEqual([['n1'], 0]);
  // `markFeedRead` swallows this refusal and reloads, so the item's state then comes from the
  // service.
  await refuse('POST /orgs/a/notifications/n1/read');
  await reply('a', [record('n1', { is_read: true })], 0);
  await marking;
  expect(shown()).toEqual(['n1']);
  // A badge of 0 would remove every notification from the phone.
  expect(mockBadges).toEqual([1]);
});

test('pushes reload; a badge of another organisation does not count', async () => {
  // The fake clock must be in place before the pushes arrive, because each push sets a timer.
  jest.useFakeTimers();
  installNotificationFeedSync();
  await sent();
  mockReceive({ badge: 3, data: { org_id: 'b' } });
  expect(await unread()).toBe(1);
  // A push that names no organisation counts as the current one's.
  mockReceive({ badge: 2, data: {} });
  expect(await unread()).toBe(2);
  expect(await sent()).toEqual([]);
  jest.advanceTimersByTime(750);
  // Both pushes reload, even the one for `b`: two refreshes with two requests each.
  expect(await sent()).toHaveLength(4);
  jest.useRealTimers();
});

test('a tapped answer is found although coming to the front starts a reload of its own', async () => {
  const finding = notificationConversationId('n3');
  void refreshFeed();
  // The first list lacks `n3`, but the search goes on until the newer refresh has settled.
  await reply('a', [], 0);
  await reply('a', [record('n3', { kind: 'ai_answer', target_id: 'c1' })], 1);
  expect(await finding).toBe('c1');
});
