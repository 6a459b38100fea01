import type * as Held from '@/session/testing/heldService';

let mockLink: string | null = null;
let mockOpened: string | null = null;
let mockLanguage: Promise<void>;
let mockIssue: string | null = null;

jest.mock('@/api/client', () => jest.requireActual('@/session/testing/heldService'));
jest.mock('@/api/tokens', () => ({
  ...jest.requireActual('@/api/tokens'),
  hasSession: async () => mockIssue === null,
  takeSessionLoadIssue: () => mockIssue,
}));
jest.mock('@/platform/network/service', () => ({ apiEnabled: true }));
jest.mock('@/platform/system/links', () => ({
  links: {
    initial: async () => mockLink,
    onOpened: (listener: (url: string) => void) => mockOpened && listener(mockOpened),
  },
}));
jest.mock('@/i18n/locale', () => ({
  ...jest.requireActual('@/i18n/locale'),
  chooseLocale: () => mockLanguage,
  languageShown: async () => {},
}));
jest.mock('./firstScreens', () => ({ SignedInApp: { preload() {} } }));

const ORGS = [{ id: 'a', name: 'A', role: 'admin' }];
const DASHBOARDS = 'GET /orgs/a/dashboards';

/** A cold start of somebody who is signed in. */
async function start({
  link = null as string | null,
  opened = null as string | null,
  language = Promise.resolve(),
  before = async () => {},
} = {}) {
  [mockLink, mockOpened, mockLanguage] = [link, opened, language];
  jest.resetModules();
  await before();
  const { AppState } = await import('react-native');
  AppState.currentState = 'active';
  await (await import('@/session/orgs/savedOrg')).saveOrgChoice('a');
  (await import('./startApp')).startApp();
  await jest.advanceTimersByTimeAsync(0);
  const service = jest.requireActual<typeof Held>('@/session/testing/heldService');
  const { bootState } = await import('../boot/bootState');
  const { launchPhase } = await import('./launchPhase');
  return {
    ...service,
    state: () => `${launchPhase.get()} ${bootState.get().status}`,
    requests: async () => (await service.sent()).map(([request]) => request),
  };
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.clearAllTimers();
  jest.useRealTimers();
});

test('nothing is requested before the language is known', async () => {
  let setLanguage = () => {};
  const { requests } = await start({ language: new Promise((done) => (setLanguage = done)) });
  expect(await requests()).toEqual([]);
  setLanguage();
  await jest.advanceTimersByTimeAsync(0);
  expect(await requests()).toContain(DASHBOARDS);
});

test.each([
  ['keychain_unreadable', 'Why?'],
  ['partial_pair', ''],
])('a start without a session because of "%s" leaves the draft "%s"', async (issue, left) => {
  mockIssue = issue;
  jest.resetModules();
  const { createPersisted } = await import('@/platform/storage/persisted');
  const options = { lifetime: 'session', fallback: '', parse: String } as const;
  await createPersisted<string>('draft', options).set('Why?');
  (await import('./startApp')).startApp();
  await jest.advanceTimersByTimeAsync(0);
  expect(await createPersisted<string>('draft', options).load()).toBe(left);
  mockIssue = null;
});

test('a start without a connection recovers by itself, and does not reuse the failed prefetch', async () => {
  const { answer, refuse, state } = await start();
  await refuse(DASHBOARDS);
  await refuse('GET /orgs/');
  await answer('GET /auth/me', { id: 'u' });
  expect(state()).toBe('app failed');

  await jest.advanceTimersByTimeAsync(2_000);
  await answer('GET /orgs/', ORGS);
  await jest.advanceTimersByTimeAsync(0);
  expect(state()).toBe('app ok');

  const { dashboardsSettled, getDashboardNames } = await import('@/dashboards/dashboards');
  void dashboardsSettled();
  await answer(DASHBOARDS, [{ id: 'd', name: 'Sales', point_ids: [] }]);
  expect(getDashboardNames()).toEqual(['Sales']);
});

test('a link that started the client waits until the boot gets through', async () => {
  const { answer, refuse } = await start({ link: 'pelmora://dashboard/d1' });
  const opened = jest.spyOn(
    await import('@/session/intents/dashboardIntents'),
    'requestOpenDashboard',
  );
  await refuse('GET /orgs/');
  await answer('GET /auth/me', { id: 'u' });
  expect(opened).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(2_000);
  await answer('GET /orgs/', ORGS);
  await jest.advanceTimersByTimeAsync(0);
  expect(opened.mock.calls).toEqual([['d1']]);
});

test.each([
  ['opens in the next one', async () => {}, ['d1']],
  ['gives way to a notification tapped since', tapNotification, ['d2']],
])('a link that one start couldn’t open %s', async (_, tap, expected) => {
  const { answer } = await start({
    async before() {
      (await import('../links/unfollowedLink')).unfollowedLink.set('pelmora://dashboard/d1');
      await tap();
    },
  });
  const opened = jest.spyOn(
    await import('@/session/intents/dashboardIntents'),
    'requestOpenDashboard',
  );
  await answer('GET /auth/me', { id: 'u' });
  await answer('GET /orgs/', ORGS);
  await jest.advanceTimersByTimeAsync(0);
  expect(opened.mock.calls).toEqual([expected]);
  expect(jest.requireMock('expo-secure-store').entries).toEqual(new Map());
});

test('a link that started the client is kept also when it is reported as an opened one', async () => {
  await start({ opened: 'pelmora://dashboard/d1' });
  expect([...jest.requireMock('expo-secure-store').entries.values()]).toEqual([
    'pelmora://dashboard/d1',
  ]);
});

async function tapNotification() {
  const { routePushData } = await import('../push/pushRouting');
  await routePushData({ kind: 'dashboard', dash: 'd2', org_id: 'a' });
}
