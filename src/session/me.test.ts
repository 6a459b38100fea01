/*
 * Checks how the signed-in user and the language follow the service when replies come late, fail
 * or overlap with changes made on the phone. Requests stay open until a test answers or refuses
 * them by method and path, so each test decides the order of events. That is why calls are started
 * without `await`, then answered, and awaited last.
 */
import { getLocale, initLocale, setLocale } from '@/i18n/locale';
import type * as Messages from '@/i18n/messages';
import { resetSessionState } from '@/lib/state/sessionReset';
import { keyValueStore } from '@/platform/storage/keyValueStore';
import { syncRequiredBuild } from '@/platform/storage/requiredBuild';
import { confirmEmailChange, getMe, refreshMe, saveName } from './me';
import { answer, forgetRequests, refuse, sent } from './testing/heldService';

/**
 * Jest lifts `jest.mock` above the imports and lets its factories use outer variables only if
 * their names begin with "mock". The array is read at call time, so tests change it in place.
 */
const mockDeviceLanguages: string[] = [];
/** Settles once the texts of a language have loaded; null where all are there. */
let mockTexts: Promise<void> | null = null;

jest.mock('@/api/client', () => jest.requireActual('./testing/heldService'));
jest.mock('@/platform/network/service', () => ({
  API_BASE: 'https://api.test',
  apiEnabled: true,
}));
jest.mock('@/platform/storage/requiredBuild', () => ({ syncRequiredBuild: jest.fn() }));
jest.mock('@/platform/system/deviceLocale', () => ({
  deviceLanguageTags: () => mockDeviceLanguages,
}));

// Keeps the real texts but lets a test delay them: while `mockTexts` is set, no language counts as
// loaded. Once that promise settles it is cleared, and the real answer applies again.
jest.mock('@/i18n/messages', () => {
  const actual = jest.requireActual<typeof Messages>('@/i18n/messages');
  return {
    ...actual,
    hasLanguage: (...part: Parameters<typeof Messages.hasLanguage>) =>
      !mockTexts && actual.hasLanguage(...part),
    async loadLanguage() {
      await mockTexts;
      mockTexts = null;
    },
  };
});

const record = { id: 'u1', name: 'Ann', email: 'ann@cafe.kz' };

beforeEach(() => {
  resetSessionState();
  forgetRequests();
  jest.mocked(syncRequiredBuild).mockClear();
});

/**
 * The last `sent()` takes the requests made so far, so that a later one lists just what followed
 * the sign-in.
 */
async function signIn(more = {}) {
  const loading = refreshMe();
  await answer('GET /auth/me', { ...record, ...more });
  await loading;
  await sent();
}

// An explicit `agent_enabled` wins, even for the support team; without it `is_support_team`
// decides, and with neither agents are closed.
test.each([
  ['closed to them', { agent_enabled: false, is_support_team: true }, false],
  ['not said, of the support team', { is_support_team: true }, true],
  ['not said', {}, false],
])('agents %s', async (_, flags, agentOpen) => {
  await signIn(flags);
  expect(getMe()).toMatchObject({ userId: 'u1', avatarUrl: null, agentOpen });
});

test('whoever signed out is not brought back by late replies', async () => {
  const loading = refreshMe();
  // The reset falls between request and reply, so even the required build in the reply must go
  // unused.
  resetSessionState();
  await answer('GET /auth/me', { ...record, required_build: { android: 99 } });
  await loading;
  expect(syncRequiredBuild).not.toHaveBeenCalled();

  await signIn();
  // Both changes are under way when the session is reset. Although the service accepts them, the
  // user stays empty and the confirmation, at index 1, reports false.
  const changes = [saveName(' Bo '), confirmEmailChange('123456', 'bo@cafe.kz')];
  resetSessionState();
  await answer('PATCH /auth/profile');
  await answer('POST /auth/profile/email/confirm');
  expect((await Promise.all(changes))[1]).toBe(false);
  expect(getMe()).toEqual({ userId: null, name: '', email: '', avatarUrl: null });
});

test('changes show only what the service has taken', async () => {
  await signIn();
  const renaming = saveName(' Bo ');
  // The spaces around the name are trimmed before it is sent.
  expect(await sent()).toEqual([['PATCH /auth/profile', { name: 'Bo' }]]);
  await answer('PATCH /auth/profile');
  await renaming;
  const confirming = confirmEmailChange('000000', 'bo@cafe.kz');
  await refuse('POST /auth/profile/email/confirm', 'AUTH_CODE_INVALID');
  expect(await confirming).toBe(false);
  expect(getMe()).toMatchObject({ name: 'Bo', email: 'ann@cafe.kz' });
});

test('a user who was asked for before a new name does not undo it', async () => {
  await signIn();
  // This request leaves before the rename but is answered after it, with the old name. Taking that
  // reply as it stands would undo the saved one.
  const refresh = refreshMe();
  const saving = saveName('Anna');
  await answer('PATCH /auth/profile');
  await saving;
  await answer('GET /auth/me', record);
  await refresh;
  expect(getMe().name).toBe('Anna');
});

test('a new address whose confirmation went unanswered is found, however it was typed', async () => {
  await signIn();
  const confirming = confirmEmailChange('123456', 'Bo@Cafe.kz');
  // Refused without a code, so it is unknown whether the service took the address. The user is
  // loaded again to find out, and the comparison ignores case. A refusal with AUTH_CODE_INVALID,
  // as tested above, settles the matter at once.
  await refuse('POST /auth/profile/email/confirm');
  await answer('GET /auth/me', { ...record, email: 'bo@cafe.kz' });
  expect(await confirming).toBe(true);
});

// The columns are the language chosen on this phone, that of the device, that of the account, the
// one shown, and the one sent to the account, where null means no request.
test.each([
  ['a choice made here wins', 'en', 'de', 'ru', 'en', 'en'],
  ['a choice made here that the account knows', 'en', 'de', 'en', 'en', null],
  ['the account wins over the device', null, 'tr', 'kk', 'kk', null],
  ['the account learns the language of the device', null, 'tr', undefined, 'tr', 'tr'],
  ['an account without a language is Russian', null, 'ru', 'de', 'ru', null],
])('%s', async (_, chosen, device, account, shown, saved) => {
  mockDeviceLanguages.splice(0, 1, device);
  // The stored choice outlives a test, as the reset before each one does not remove it here. It
  // and the device language must be set before `initLocale` runs.
  await keyValueStore.remove('pelmora.locale');
  if (chosen) await keyValueStore.set('pelmora.locale', chosen);
  await initLocale();
  const loading = refreshMe();
  await answer('GET /auth/me', { ...record, locale: account });
  await loading;
  expect(getLocale()).toBe(shown);
  // Loading the user is a request too, so only those about the locale are compared.
  const requests = (await sent()).filter(([request]) => request.includes('locale'));
  expect(requests).toEqual(saved ? [['PUT /auth/locale', { locale: saved }]] : []);
  // The account's language is also stored on the phone.
  if (account === 'kk') expect(await keyValueStore.get('pelmora.locale')).toBe('kk');
});

test('a language picked while the user is being loaded is kept, however slow its texts', async () => {
  await initLocale();
  const loading = refreshMe();
  let finish = () => {};
  // Must be set before `setLocale`, so that 'uz' has to wait for its texts. The executor runs at
  // once, so `finish` is ready for use below.
  mockTexts = new Promise<void>((resolve) => (finish = resolve));
  const shown = setLocale('uz');
  await answer('GET /auth/me', { ...record, locale: 'ru' });
  await loading;
  // The pick counts from the moment it is made: 'uz' goes to the account while its texts are still
  // loading, and the account's 'ru' does not replace it.
  expect((await sent()).at(-1)).toEqual(['PUT /auth/locale', { locale: 'uz' }]);
  finish();
  await shown;
  expect(getLocale()).toBe('uz');
});
