/*
 * Runs `api` and `refreshAuthHeader` against a scripted service to check when a session is
 * renewed, kept, taken over from another tab or ended. A test scripts the replies through
 * `service.answer` or, in order, through `answers`, then compares `sent`, whose entries hold
 * method, path and Authorization header, with "-" for none. Each test starts signed in with the
 * access token "old" and the refresh token "refresh-1". `outcome` gives the data of a call, or the
 * code and status of its error.
 */
import { keyValueStore } from '@/platform/storage/keyValueStore';
import { secureStore } from '@/platform/storage/secureStore';
import { api, refreshAuthHeader } from './client';
import {
  answers,
  failed,
  lost,
  ok,
  outcome,
  sent,
  service,
  signIn,
  signOut,
  type Reply,
} from './testing/scriptedService';
import { authHeader, clearTokens, onSessionLost, saveTokens } from './tokens';

jest.mock('@/platform/network/service', () => ({
  API_BASE: 'https://api.test/v1',
  apiEnabled: true,
}));
// The factory hands the client the same module that is imported above, so `sent` and `service`
// here are the ones that the client's requests go through.
jest.mock('./transport/requestTransport', () => jest.requireActual('./testing/scriptedService'));

beforeEach(signIn);
afterEach(signOut);

/** Knows one access token at a time and gives the next one for the right refresh token. */
function serviceWithTokens() {
  // The session starts with "old", so its first signed call is refused and has to renew.
  let valid = 'new-1';
  let refresh = 'refresh-1';
  service.answer = ({ path, options }) => {
    if (path !== '/auth/refresh') {
      const known = options.headers?.Authorization === `Bearer ${valid}`;
      return known ? ok(path) : failed('ACCESS_TOKEN_INVALID', 401);
    }
    if (options.body !== JSON.stringify({ refresh_token: refresh })) {
      return failed('REFRESH_TOKEN_INVALID', 401);
    }
    // Changing both tokens uses "refresh-1" up: a second refresh that still sent it would be
    // refused.
    refresh = 'refresh-2';
    valid = 'new-2';
    return ok({ access_token: valid, refresh_token: refresh });
  };
}

test('calls that fail together renew the session once, and each is repeated once', async () => {
  serviceWithTokens();
  expect(await outcome(Promise.all([api('/a'), api('/b'), api('/c')]))).toEqual(['/a', '/b', '/c']);
  expect(sent.filter((request) => request.includes('/auth/refresh'))).toEqual([
    'POST /auth/refresh -',
  ]);
  // Three refused calls, one refresh and three repeats.
  expect(sent).toHaveLength(7);
  expect(await secureStore.get('pelmora.auth.refresh')).toBe('refresh-2');
});

test('once the service has shown how long a token lasts, an old one is renewed first', async () => {
  const quarter = 15 * 60_000;
  let [issued, count] = [Date.now(), 0];
  service.answer = ({ path }) => {
    if (path !== '/auth/refresh') {
      // A token is good for less than 15 minutes after `issued`, so at exactly 15 it is refused.
      return Date.now() - issued < quarter ? ok(path) : failed('ACCESS_TOKEN_INVALID', 401);
    }
    issued = Date.now();
    return ok({ access_token: `new-${(count += 1)}`, refresh_token: 'r' });
  };
  jest.advanceTimersByTime(quarter);
  expect(await outcome(api('/a'))).toBe('/a');
  expect(await outcome(api('/b'))).toBe('/b');
  // The first refusal came at an age of 15 minutes. At that age "new-1" is renewed before /c and
  // /d go out, so neither of them is refused and sent twice.
  jest.advanceTimersByTime(quarter);
  expect(await outcome(Promise.all([api('/c'), api('/d')]))).toEqual(['/c', '/d']);
  expect(sent).toEqual([
    'GET /a Bearer old',
    'POST /auth/refresh -',
    'GET /a Bearer new-1',
    'GET /b Bearer new-1',
    'POST /auth/refresh -',
    'GET /c Bearer new-2',
    'GET /d Bearer new-2',
  ]);
});

test('a call that needs no session is neither signed nor repeated', async () => {
  serviceWithTokens();
  // The refusal is the one that would renew a signed call; here it goes straight to the caller.
  expect(await outcome(api('/a', { auth: false }))).toBe('ACCESS_TOKEN_INVALID 401');
  expect(sent).toEqual(['GET /a -']);
});

test('a second refusal is final', async () => {
  service.answer = ({ path }) =>
    path === '/auth/refresh'
      ? ok({ access_token: 'new', refresh_token: 'r' })
      : failed('AUTH_REQUIRED', 401);
  expect(await outcome(api('/a'))).toBe('AUTH_REQUIRED 401');
  // The call, the refresh and one repeat: a service that refuses every token can't cause an
  // endless loop.
  expect(sent).toHaveLength(3);
});

test('a token that another tab has already renewed ends nothing: its new one is taken', async () => {
  // Written to the store alone, as another tab would do it: this tab still signs with "old".
  await secureStore.set('pelmora.auth.access', 'theirs');
  await secureStore.set('pelmora.auth.refresh', 'refresh-2');
  // The refused refresh makes `refreshTokens` look for a newer pair in the store before it ends
  // the session. It finds "theirs", and the third reply answers the repeated call.
  answers(failed('ACCESS_TOKEN_INVALID', 401), failed('REFRESH_TOKEN_INVALID', 401), ok('data'));
  expect(await outcome(api('/orgs/'))).toBe('data');
  expect(sent.at(-1)).toBe('GET /orgs/ Bearer theirs');
});

test('a token that another tab has renewed is taken over without using up a refresh token', async () => {
  await secureStore.set('pelmora.auth.access', 'theirs');
  await secureStore.set('pelmora.auth.refresh', 'refresh-2');
  // The issue time lies a minute ahead, so the stored pair counts as newer than this tab's. It is
  // then taken over before any refresh is sent, which is why `sent` holds two requests and no
  // POST.
  const theirs = JSON.stringify({ issuedAt: Date.now() + 60_000, lifeMs: null });
  await keyValueStore.set('pelmora.auth.tokenAge', theirs);
  answers(failed('ACCESS_TOKEN_INVALID', 401), ok('data'));
  expect(await outcome(api('/orgs/'))).toBe('data');
  expect(sent).toEqual(['GET /orgs/ Bearer old', 'GET /orgs/ Bearer theirs']);
});

test('a pair taken over from another tab is refreshed when it has expired too', async () => {
  await secureStore.set('pelmora.auth.access', 'theirs');
  await secureStore.set('pelmora.auth.refresh', 'refresh-2');
  const expired = failed('ACCESS_TOKEN_INVALID', 401);
  const fresh = ok({ access_token: 'fresh', refresh_token: 'refresh-3' });
  // In order: "old" is refused, its refresh is refused and "theirs" taken over, "theirs" is
  // refused as well, a second refresh succeeds, and the call gets its data. The refusal of a token
  // that was merely taken over is therefore not final.
  answers(expired, failed('REFRESH_TOKEN_INVALID', 401), expired, fresh, ok('data'));
  expect(await outcome(api('/orgs/'))).toBe('data');
  expect(sent.at(-1)).toBe('GET /orgs/ Bearer fresh');
});

test('a refusal that arrives after the refresh starts no second one', async () => {
  serviceWithTokens();
  const { answer } = service;
  service.answer = async (request) => {
    // The refusal of /slow comes 100 ms late, when /a has already brought the new token. /slow
    // must be repeated with that one, as another refresh would use up a refresh token for nothing.
    if (request.path === '/slow') await new Promise((resolve) => setTimeout(resolve, 100));
    return answer(request);
  };
  expect(await outcome(Promise.all([api('/slow'), api('/a')]))).toEqual(['/slow', '/a']);
  expect(sent.filter((request) => request.includes('/auth/refresh'))).toHaveLength(1);
});

test.each([{}, null, { access_token: 'new' }])(
  'a refresh reply of %j keeps the session',
  async (pair) => {
    // A pair counts only if both tokens are filled strings. Otherwise `requestNewPair` throws
    // BAD_RESPONSE, which is not among the codes that end a session, so the old tokens stay.
    answers(failed('AUTH_REQUIRED', 401), ok(pair));
    expect(await outcome(api('/a'))).toBe('BAD_RESPONSE -');
    expect(authHeader()).toEqual({ Authorization: 'Bearer old' });
    expect(await secureStore.get('pelmora.auth.refresh')).toBe('refresh-1');
  },
);

test('a refused refresh ends the session, a lost connection does not', async () => {
  const reasons: string[] = [];
  const leave = onSessionLost((reason) => reasons.push(reason));
  service.answer = ({ path }) => (path === '/auth/refresh' ? lost() : failed('AUTH_REQUIRED', 401));
  expect(await outcome(api('/a'))).toBe('NETWORK -');
  // Without a reply nobody knows whether the refresh token is still good, so the error is passed
  // on and no listener is called.
  expect([reasons, authHeader()]).toEqual([[], { Authorization: 'Bearer old' }]);

  // USER_INACTIVE is one of the codes that end the session. The caller still gets the refusal of
  // its own call, not that of the refresh.
  answers(failed('AUTH_REQUIRED', 401), failed('USER_INACTIVE', 403));
  expect(await outcome(api('/a'))).toBe('AUTH_REQUIRED 401');
  expect([reasons, authHeader()]).toEqual([['refresh_rejected'], {}]);
  leave();
});

test.each<[string, Reply]>([
  ['succeeds', ok({ access_token: 'new', refresh_token: 'refresh-2' })],
  ['is refused', failed('REFRESH_TOKEN_INVALID', 401)],
])('a refresh that %s after a sign-out touches nobody who came later', async (_, late) => {
  let answerRefresh: (reply: Reply) => void = () => {};
  const lostListener = jest.fn();
  const leave = onSessionLost(lostListener);
  service.answer = ({ path }) =>
    path === '/auth/refresh'
      ? new Promise<Reply>((resolve) => (answerRefresh = resolve))
      : failed('AUTH_REQUIRED', 401);
  const old = outcome(api('/mine', { method: 'DELETE' }));
  // Lets the DELETE be refused and the refresh go out; before that, `answerRefresh` is still the
  // empty function.
  await jest.advanceTimersByTimeAsync(1);
  await clearTokens();
  await saveTokens('next', 'refresh-of-next');
  answerRefresh(late);

  expect(await old).toBe('AUTH_REQUIRED 401');
  // A repeat would delete in the name of the person who signed in meanwhile.
  expect(sent.filter((request) => request.startsWith('DELETE'))).toHaveLength(1);
  expect(authHeader()).toEqual({ Authorization: 'Bearer next' });
  expect(await secureStore.get('pelmora.auth.refresh')).toBe('refresh-of-next');
  // In the refused case `isOver` has to be asked before `loseSession`, or the late refusal would
  // sign out the next person.
  expect(lostListener).not.toHaveBeenCalled();
  leave();
});

test('the header for a refused picture is fresh, or empty when the session is over', async () => {
  serviceWithTokens();
  // No call has failed here: asking for the header is enough to exchange "refresh-1".
  expect(await refreshAuthHeader()).toEqual({ Authorization: 'Bearer new-2' });
  await clearTokens();
  // With no tokens left, `tryRefresh` gives false without a request.
  expect(await refreshAuthHeader()).toEqual({});
});
