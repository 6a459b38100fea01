/*
 * Runs push routing against the real session state, with only the service and analytics replaced.
 * Requests stay open until a test answers them, so a test can decide what happens while a tap is
 * still being routed.
 */
import { renderHook } from '@testing-library/react-native';
import { track } from '@/analytics/analytics';
import { resetSessionState } from '@/lib/state/sessionReset';
import { getCurrentOrgId, setCurrentOrg, switchOrg } from '@/session/currentOrg';
import { usePendingAgentThread } from '@/session/intents/agentIntents';
import { usePendingDashboard } from '@/session/intents/dashboardIntents';
import { getMe, setMe } from '@/session/me';
import { refreshOrgs } from '@/session/organisations';
import { answer, forgetRequests } from '@/session/testing/heldService';
import { openNotification } from '../home/openNotification';
import { routePushData } from './pushRouting';

jest.mock('@/api/client', () => jest.requireActual('@/session/testing/heldService'));
jest.mock('@/platform/network/service', () => ({ apiEnabled: true }));
jest.mock('@/analytics/analytics');

const org = (id: string, role: string) => ({ id, name: id, role });
const ORGS = [org('a', 'reader'), org('b', 'admin')];

/**
 * Reads a hook's value once and unmounts, so no subscription outlasts the read.
 */
async function valueOf<T>(useValue: () => T): Promise<T> {
  const { result, unmount } = await renderHook(useValue);
  await unmount();
  return result.current;
}

beforeEach(async () => {
  resetSessionState();
  forgetRequests();
  setMe({ ...getMe(), userId: 'u', agentOpen: true });
  // Not awaited, because the request finishes only with the answer on the next line.
  void refreshOrgs();
  await answer('GET /orgs/', ORGS);
  setCurrentOrg('a');
  // Drops whatever the set-up tracked, so tests see only their own events.
  jest.mocked(track).mockClear();
});

// The third column is the organisation list that a second request returns, or null where none is
// expected. The outcome pairs the current organisation with the pending dashboard: an organisation
// still missing after the reload changes neither.
test.each([
  ["another of the user's", 'b', null, ['b', 'd1']],
  ['one joined a moment ago', 'c', [...ORGS, org('c', 'user')], ['c', 'd1']],
  ["somebody else's", 'c', ORGS, ['a', null]],
])('a push about an organisation that is %s', async (_, orgId, reloaded, outcome) => {
  const routing = routePushData({ kind: 'dashboard', dash: 'd1', org_id: orgId });
  if (reloaded) await answer('GET /orgs/', reloaded);
  await routing;
  expect([getCurrentOrgId(), await valueOf(usePendingDashboard)]).toEqual(outcome);
});

test('a tap that was still being routed at sign-out leaves the next user where they are', async () => {
  const routing = routePushData({ kind: 'dashboard', dash: 'd1', org_id: 'c' });
  resetSessionState();
  void refreshOrgs();
  // Answers the new session's request while the old tap's is still open. The list includes `c`, so
  // a switch would be possible; staying in `a` shows that the old tap was dropped.
  await answer('GET /orgs/', [...ORGS, org('c', 'user')], 'newest');
  setCurrentOrg('a');
  await answer('GET /orgs/', ORGS);
  await routing;
  expect(getCurrentOrgId()).toBe('a');
});

// The current organisation is `a`, where the user is a reader, but the notification belongs to
// `b`, where they are an admin.
test("an agent's notification opens its thread if the agent tab is enabled in its own organisation", async () => {
  const opening = openNotification({ orgId: 'b', notificationId: 'n' });
  await answer('GET /orgs/b/notifications', [
    {
      id: 'n',
      kind: 'trigger',
      title: '',
      body_md: '',
      created_at: '2026-03-01T09:00:00Z',
      payload: { dialog_id: 'talk' },
    },
  ]);
  await answer('GET /orgs/b/notifications/unread-count', { count: 1 });
  await opening;
  expect(await valueOf(usePendingAgentThread)).toMatchObject({ dialogId: 'talk' });
});

// The push moves the user to `b` without an event, the first switch to `a` is tracked, and the
// second changes nothing.
test("only the user's own switch is reported, and once", async () => {
  await routePushData({ kind: 'dashboard', dash: 'd1', org_id: 'b' });
  switchOrg('a');
  switchOrg('a');
  expect(jest.mocked(track).mock.calls).toEqual([['org_switched', { org_id: 'a' }]]);
});
