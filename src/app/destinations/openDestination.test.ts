/*
 * Tests where a tapped link or notification ends up: which organisation is current afterwards, and
 * which pending request is left for a tab to pick up. Requests to the service get their replies
 * through `answer`, so a test can let something else happen between a request and its reply. The
 * setup signs in user `u` with organisation `a` current and the boot over. From there a test
 * starts an opening without awaiting it, answers what it asks for, and then awaits it.
 */
import { renderHook } from '@testing-library/react-native';
import { track } from '@/analytics/analytics';
import { resetSessionState } from '@/lib/state/sessionReset';
import { getCurrentOrgId, setCurrentOrg, switchOrg } from '@/session/currentOrg';
import { usePendingAgentThread } from '@/session/intents/agentIntents';
import { usePendingDashboard } from '@/session/intents/dashboardIntents';
import { usePendingPulseNotification } from '@/session/intents/notificationIntents';
import { getMe, setMe } from '@/session/me';
import { refreshOrgs } from '@/session/organisations';
import { answer, forgetRequests } from '@/session/testing/heldService';
import { launchPhase } from '../launch/launchPhase';
import type { Destination } from './destination';
import { forgetDestinations, openDestination, openHeldDestination } from './openDestination';

// Jest moves these calls above the imports, so the factory fetches the module itself. It is the
// one `answer` comes from, which is how a test's answers reach the requests of the tested code.
jest.mock('@/api/client', () => jest.requireActual('@/session/testing/heldService'));
jest.mock('@/platform/network/service', () => ({ apiEnabled: true }));
jest.mock('@/analytics/analytics');

/**
 * Apart from id and name, `a` and `b` differ only in role, and the agent tests below rely on that:
 * a thread opens in `b` but not in `a`.
 */
const org = (id: string, role: string) => ({ id, name: id, role });
const ORGS = [org('a', 'reader'), org('b', 'admin')];
const dashboard = (orgId: string, id = 'd1'): Destination => ({ opens: 'dashboard', orgId, id });

/**
 * Reads a hook's current value outside a component. It unmounts before returning, so no subscriber
 * stays behind to react to later steps.
 */
async function valueOf<T>(useValue: () => T): Promise<T> {
  const { result, unmount } = await renderHook(useValue);
  await unmount();
  return result.current;
}

const shown = async () => [getCurrentOrgId(), await valueOf(usePendingDashboard)];

/**
 * Leaves the client signed in but not yet booted: `openHeldDestination` is up to the caller, so
 * that a test can look at the state in between.
 */
async function signIn(userId = 'u') {
  setMe({ ...getMe(), userId, agentOpen: true });
  // Not awaited, because its reply is only given by the next line.
  void refreshOrgs();
  await answer('GET /orgs/', ORGS);
  setCurrentOrg('a');
  launchPhase.set('app');
}

beforeEach(async () => {
  // The reset can turn a recent destination of the previous test into a held one, so forgetting
  // has to come after it.
  resetSessionState();
  forgetDestinations();
  forgetRequests();
  await signIn();
  // Nothing is held at this point, so this just marks the client as booted; otherwise destinations
  // would wait.
  openHeldDestination();
  jest.mocked(track).mockClear();
});

// `reloaded` is the list that a refresh brings, or null where `b` is known already and no refresh
// takes place. If `c` is still missing after the refresh, the opening ends there: `a` stays
// current and no dashboard is requested.
test.each([
  ["another of the user's", 'b', null, ['b', 'd1']],
  ['one joined a moment ago', 'c', [...ORGS, org('c', 'user')], ['c', 'd1']],
  ["somebody else's", 'c', ORGS, ['a', null]],
])('a dashboard of an organisation that is %s', async (_, orgId, reloaded, outcome) => {
  const opening = openDestination(dashboard(orgId));
  if (reloaded) await answer('GET /orgs/', reloaded);
  await opening;
  expect(await shown()).toEqual(outcome);
});

test('a dashboard whose link names no organisation opens in the one that has it', async () => {
  // The current organisation `a` is tried first. Then `b` turns out to have `d1`, and the
  // destination is opened again with `orgId: 'b'`.
  const opening = openDestination({ opens: 'dashboard', orgId: null, id: 'd1' });
  await answer('GET /orgs/b/dashboards', [{ id: 'd1', name: 'Sales', point_ids: [] }]);
  await opening;
  expect(await shown()).toEqual(['b', 'd1']);
});

test('a dashboard found elsewhere leaves the user where they have gone meanwhile', async () => {
  void refreshOrgs();
  await answer('GET /orgs/', [...ORGS, org('c', 'user')]);
  const opening = openDestination({ opens: 'dashboard', orgId: null, id: 'd1' });
  await answer('GET /orgs/c/dashboards', []);
  // The search began in `a`, so finding the dashboard in `b` no longer counts once `c` is current.
  setCurrentOrg('c');
  await answer('GET /orgs/b/dashboards', [{ id: 'd1', name: 'Sales', point_ids: [] }]);
  await opening;
  expect(getCurrentOrgId()).toBe('c');
});

test('the one tapped last wins over a slower one', async () => {
  const slow = openDestination({ opens: 'notification', orgId: 'b', notificationId: 'n' });
  // Overtakes the notification while that still waits for the feed of `b`. The replies below then
  // find it is no longer the newest, so it shows nothing.
  await openDestination(dashboard('a'));
  await answer('GET /orgs/b/notifications', []);
  await answer('GET /orgs/b/notifications/unread-count', { count: 0 });
  await slow;
  expect(await shown()).toEqual(['a', 'd1']);
});

// `end` runs between the lost session and the next sign-in. In the first case the reset has kept
// the destination and the same user gets it. In the second `forgetDestinations` drops it, and in
// the third `reopen` sees another user id and does nothing.
test.each([
  ['expired', () => {}, 'u', ['b', 'd1']],
  ['was ended by the user', forgetDestinations, 'u', ['a', null]],
  ['was somebody else’s', () => {}, 'next', ['a', null]],
])('after a session that %s', async (_, end, userId, outcome) => {
  void openDestination(dashboard('b'));
  resetSessionState();
  launchPhase.set('auth');
  end();
  await signIn(userId);
  expect(await shown()).toEqual(['a', null]);
  openHeldDestination();
  expect(await shown()).toEqual(outcome);
});

test('one that waits for the boot is reported once it opens, also after the session has expired', async () => {
  resetSessionState();
  const onReady = jest.fn();
  void openDestination(dashboard('b'), onReady);
  // The destination is already held with its `onReady`. Putting `reopen` in its place would lose
  // that callback.
  resetSessionState();
  await signIn();
  expect(onReady).not.toHaveBeenCalled();
  openHeldDestination();
  expect(onReady).toHaveBeenCalledTimes(1);
});

// The agent section is looked up after the switch to `b` and after the feed's reply, so the role
// in `b` decides and not the one in `a`.
test("an agent's notification opens its thread if the agent tab is enabled in its own organisation", async () => {
  const opening = openDestination({ opens: 'notification', orgId: 'b', notificationId: 'n' });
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

test.each([
  ['b', { dialogId: 'talk' }, null],
  ['a', null, { notificationId: null }],
])(
  "an agent's thread in %s opens where the user has the agent tab, else the feed",
  async (orgId, thread, feed) => {
    const target = { dialogId: 'talk', assignmentId: null, messageId: null };
    await openDestination({ opens: 'agentThread', orgId, thread: target });
    const shownThread = await valueOf(usePendingAgentThread);
    const shownFeed = await valueOf(usePendingPulseNotification);
    expect([shownThread, shownFeed]).toEqual([
      thread && expect.objectContaining(thread),
      feed && expect.objectContaining(feed),
    ]);
  },
);

// Going to `b` through a destination tracks nothing. The first `switchOrg` is reported, and the
// second changes nothing because `a` is current by then.
test("only the user's own switch is reported, and once", async () => {
  await openDestination(dashboard('b'));
  switchOrg('a');
  switchOrg('a');
  expect(jest.mocked(track).mock.calls).toEqual([['org_switched', { org_id: 'a' }]]);
});
