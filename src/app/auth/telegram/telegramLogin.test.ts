/*
 * Drives the sign-in controller against a held service, whose requests stay open until a test
 * calls `answer` or `refuse`. That lets a test put a second start or a cancel between a request
 * and its reply, where the controller must decide whether the reply still counts. The outcome is
 * read from the `login` store and from the stored challenge, since both have to agree on whether
 * the sign-in goes on.
 */
import { noteServiceTime } from '@/lib/calendar/serviceClock';
import { links } from '@/platform/system/links';
import { answer, forgetRequests, refuse, sent, settle } from '@/session/testing/heldService';
import { clearTelegramLogin, loadTelegramLogin, saveTelegramLogin } from './storedChallenge';
import { createTelegramLogin } from './telegramLogin';

jest.mock('@/api/client', () => jest.requireActual('@/session/testing/heldService'));
jest.mock('@/platform/network/service', () => ({
  API_BASE: 'https://api.test',
  apiEnabled: true,
}));

const START = 'POST /auth/telegram/start';
const POLL = 'POST /auth/telegram/poll';
const COMPLETE = {
  status: 'complete',
  login: { tokens: { access_token: 'a', refresh_token: 'r' }, has_orgs: true },
};
/**
 * The default challenge runs out 600,000 ms, ten minutes, from now, so polls reach the service
 * unless a test sets another expiry.
 */
const asked = (bot_url = 'https://t.me/bot?start=1') => ({
  challenge_id: 'c1',
  poll_token: 'p1',
  bot_url,
  expires_at: new Date(Date.now() + 600_000).toISOString(),
});

beforeEach(async () => {
  forgetRequests();
  await clearTelegramLogin();
  jest.spyOn(links, 'open').mockClear().mockResolvedValue(true);
});

async function begin(challenge = asked()) {
  const telegram = createTelegramLogin();
  // Not awaited yet: `start` can't settle before the held request gets its answer.
  const starting = telegram.start();
  await answer(START, challenge);
  await starting;
  return telegram;
}

test.each([
  ['not yet confirmed', () => answer(POLL, { status: 'pending' }), 'waiting', true],
  ['no connection', () => refuse(POLL, 'NETWORK'), 'network-error', true],
  ['too late', () => refuse(POLL, 'TELEGRAM_AUTH_EXPIRED'), 'expired', false],
  ['another account', () => refuse(POLL, 'TELEGRAM_ACCOUNT_CONFLICT'), 'error', false],
  ['confirmed', () => answer(POLL, COMPLETE), 'success', false],
])('%s', async (_, reply, status, goesOn) => {
  const telegram = await begin();
  void telegram.poll();
  await reply();
  expect(telegram.login.get().status).toBe(status);
  expect((await loadTelegramLogin()) !== null).toBe(goesOn);
});

test('a confirmation that arrives late counts, unless another way was chosen', async () => {
  const telegram = await begin();
  void telegram.poll();
  // The second start takes the challenge off the store but doesn't count as a cancel, so the
  // confirmation of the first still signs in. The reply to the start then comes too late to
  // replace the success.
  void telegram.start();
  await answer(POLL, COMPLETE);
  await answer(START, asked());
  expect(telegram.login.get().status).toBe('success');
  expect(await loadTelegramLogin()).toBeNull();

  const other = await begin();
  void other.poll();
  await other.cancel();
  await answer(POLL, COMPLETE);
  expect(other.login.get().status).toBe('idle');
});

test('only links to the bot are opened or kept', async () => {
  const telegram = await begin(asked('https://t.me.example/bot'));
  await settle();
  expect(links.open).not.toHaveBeenCalled();
  expect(telegram.login.get().openFailed).toBe(true);
  expect(await loadTelegramLogin()).toBeNull();
});

test('a challenge of another service is forgotten unasked', async () => {
  const kept = { id: 'c', token: 'p', botUrl: 'https://t.me/bot', expiresAt: asked().expires_at };
  await saveTelegramLogin({ ...kept, apiBase: 'https://old.test' });
  const telegram = createTelegramLogin();
  // The stored `apiBase` differs from the mocked one, so loading yields null, `resume` sets no
  // challenge, and `poll` returns before any request.
  await telegram.resume();
  await telegram.poll();
  expect(await sent()).toEqual([]);
});

test.each([
  ['an hour ago by the phone alone', 1, false, 'network-error'],
  ['days ago by the phone alone', 48, false, 'expired'],
  ['an hour ago by the service', 1, true, 'expired'],
])('a sign-in that ran out %s', async (_, hours, isTimeKnown, status) => {
  // Without the service's clock a day of leeway applies: 1 hour late is still polled, 48 hours is
  // not. With it the leeway is zero.
  const telegram = await begin({
    ...asked(),
    expires_at: new Date(Date.now() - hours * 3_600_000).toISOString(),
  });
  if (isTimeKnown) noteServiceTime(new Date().toUTCString(), Date.now());
  void telegram.poll();
  // An expired challenge ends without a request, so there would be nothing to refuse.
  if (status !== 'expired') await refuse(POLL, 'NETWORK');
  expect(telegram.login.get().status).toBe(status);
});
