import { checkOtherTabs, onSessionLost, saveTokens } from '@/api/tokens';
import { refreshDashboards } from '@/dashboards/dashboards';
import { resetSessionState } from '@/lib/state/sessionReset';
import type * as Stores from '@/lib/state/store';
import { keyValueStore } from '@/platform/storage/keyValueStore';
import type * as PersistedValues from '@/platform/storage/persisted';
import { secureStore } from '@/platform/storage/secureStore';
import { sessionFiles } from '@/platform/storage/sessionFiles';
import { refreshFeed } from '@/session/feed';
import { askInChat } from '@/session/intents/chatIntents';
import { requestOpenDashboard } from '@/session/intents/dashboardIntents';
import { refreshMe } from '@/session/me';
import { refreshOrgs } from '@/session/organisations';
import { answer, forgetRequests } from '@/session/testing/heldService';
import { showHomeTab } from '../home/homeTab';
import { endLostSession, logout } from './session';

jest.mock('@/api/client', () => jest.requireActual('@/session/testing/heldService'));
jest.mock('@/platform/network/service', () => ({
  API_BASE: 'https://api.test',
  apiEnabled: true,
}));
jest.mock('@/platform/storage/sessionFiles', () => ({ sessionFiles: { clear: jest.fn() } }));
// Records every store that any module creates, so that none has to be listed here.
jest.mock('@/lib/state/store', () => {
  const actual = jest.requireActual<typeof Stores>('@/lib/state/store');
  const created: Stores.Store<unknown>[] = [];
  function createStore(initial: unknown) {
    const store = actual.createStore(initial);
    created.push(store);
    return store;
  }
  return { ...actual, createStore, created };
});

const { created } = jest.requireMock<{ created: Stores.Store<unknown>[] }>('../../lib/state/store');

/** Whatever still mentions the first person, in memory or in storage. */
async function traces(): Promise<string[]> {
  await new Promise((resolve) => setTimeout(resolve));
  const keys = await keyValueStore.keys();
  const stored = await Promise.all([
    ...keys.map(keyValueStore.get),
    secureStore.get('pelmora.auth.access'),
    secureStore.get('pelmora.auth.refresh'),
  ]);
  const held = created.map((store) => JSON.stringify(store.get()));
  return [...held, ...stored].flatMap((text) => text?.match(/private \w+|^"profile"$/g) ?? []);
}

async function signInAndBrowse() {
  await saveTokens('private token', 'private token');
  void refreshMe();
  await answer('GET /auth/me', { id: 'u', name: 'private user' });
  void refreshOrgs();
  await answer('GET /orgs/', [{ id: 'a', name: 'private organisation', role: 'admin' }]);
  await answer('GET /orgs/a/points', [{ id: 'p', name: 'private point' }]);
  await answer('GET /orgs/a/members', [{ user_id: 'm', name: 'private member', role: 'user' }]);
  void refreshDashboards();
  await answer('GET /orgs/a/dashboards', [{ id: 'd', name: 'private dashboard', point_ids: [] }]);
  void refreshFeed();
  await answer('GET /orgs/a/notifications', [
    {
      id: 'n',
      kind: 'news',
      title: 'private notification',
      body_md: '',
      created_at: '2026-03-01T09:00:00Z',
    },
  ]);
  await answer('GET /orgs/a/notifications/unread-count', { count: 1 });
  askInChat('private question');
  requestOpenDashboard('private link');
  showHomeTab('profile');
}

function signInAnew() {
  resetSessionState();
  void saveTokens('next', 'next');
}

/** What a lazily loaded feature stored in an earlier run: this run's modules know nothing of it. */
async function storeInEarlierRun() {
  const ofThisRun = created.length;
  let saving = Promise.resolve();
  jest.isolateModules(() => {
    jest.doMock('@/platform/storage/keyValueStore', () => ({ keyValueStore }));
    const { createPersisted } = jest.requireActual<typeof PersistedValues>(
      '@/platform/storage/persisted',
    );
    const options = { lifetime: 'session', fallback: '', parse: String } as const;
    saving = createPersisted<string>('pelmora.draft', options).set('private draft');
  });
  await saving;
  created.length = ofThisRun;
}

test.each([
  ['a logout', () => logout('user'), []],
  // The token layer has deleted the pair before it reports the loss.
  ['a lost session', endLostSession, ['private token', 'private token']],
  // The key store could not be read at one start, and somebody else signed in.
  ['another sign-in', signInAnew, []],
])('after %s nothing of one person reaches the next', async (_, end, left) => {
  forgetRequests();
  jest.mocked(sessionFiles.clear).mockClear();
  await signInAndBrowse();
  await storeInEarlierRun();
  expect(new Set(await traces()).size).toBe(11);
  void refreshDashboards();

  end();
  await answer('GET /orgs/a/dashboards', [{ id: 'd', name: 'private reply', point_ids: [] }]);
  expect(await traces()).toEqual(left);
  expect(sessionFiles.clear).toHaveBeenCalled();
});

test('a tab that slept through another sign-in leaves the new user what they have stored', async () => {
  await saveTokens('token', 'token');
  await keyValueStore.set('pelmora.auth.epoch', 'of the other tab');
  await storeInEarlierRun();
  const lost = jest.fn(endLostSession);
  const unfollow = onSessionLost(lost);
  await checkOtherTabs();
  unfollow();
  expect(lost).toHaveBeenCalledWith('ended_in_other_tab');
  expect(await traces()).toContain('private draft');
});
