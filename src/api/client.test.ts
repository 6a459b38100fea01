import { setLocale } from '@/i18n/locale';
import { serviceNow } from '@/lib/calendar/serviceClock';
import { keyValueStore } from '@/platform/storage/keyValueStore';
import { secureStore } from '@/platform/storage/secureStore';
import { guardUnload } from '@/platform/system/unloadGuard';
import { auth } from './account/auth';
import { help } from './account/help';
import { api, refreshAuthHeader } from './client';
import { dashboards } from './dashboards/dashboards';
import { connections } from './data/connections';
import { custom } from './data/custom';
import { ApiError, isTransientError } from './errors';
import { grants } from './organisation/grants';
import { authHeader, clearTokens, onSessionLost, saveTokens } from './tokens';
import type { RequestOptions } from './transport/transports';
import { onUnclearOutcome } from './unclearOutcome';

const DAY_MS = 86_400_000;

type Reply = { status: number; body: string; date?: string };
type Sent = { path: string; options: RequestOptions };

/** The service's reply; a rejection is a lost connection. */
let mockService: (sent: Sent) => Reply | Promise<Reply>;
const sent: string[] = [];
const mockSent = sent;

jest.mock('@/platform/network/service', () => ({
  API_BASE: 'https://api.test/v1',
  apiEnabled: true,
}));
jest.mock('@/platform/system/unloadGuard', () => ({ guardUnload: jest.fn(() => () => {}) }));
jest.mock('./transport/requestTransport', () => {
  const send = async (url: string, options: RequestOptions) => {
    const path = url.replace('https://api.test/v1', '');
    mockSent.push(`${options.method} ${path} ${options.headers?.Authorization ?? '-'}`);
    const { status, body, date = null } = await mockService({ path, options });
    return { status, headers: { get: () => date }, json: async () => JSON.parse(body) as unknown };
  };
  return { transportWithTimeout: () => send };
});

const ok = (data: unknown, status = 200): Reply => ({
  status,
  body: JSON.stringify({ status: 'OK', data }),
});
const failed = (code: string, status: number, more = {}): Reply => ({
  status,
  body: JSON.stringify({ status: 'ERROR', code, ...more }),
});
const lost = () => Promise.reject(new TypeError('Network request failed'));
/** The connection fell silent. */
const silent = () => Promise.reject(Object.assign(new Error(), { name: 'RequestTimeout' }));
const html = (status: number): Reply => ({ status, body: '<html>' });

/** Answers in this order, then with the last one for ever. */
function answers(...replies: (Reply | (() => Promise<Reply>))[]) {
  let next = 0;
  mockService = () => {
    const reply = replies[Math.min(next++, replies.length - 1)] ?? html(500);
    return typeof reply === 'function' ? reply() : reply;
  };
}

beforeEach(async () => {
  jest.useFakeTimers();
  setLocale('en');
  await saveTokens('old', 'refresh-1');
  sent.length = 0;
});

afterEach(async () => {
  jest.useRealTimers();
  await clearTokens();
});

/** The outcome, with all retry delays skipped. */
async function outcome(call: Promise<unknown>): Promise<unknown> {
  const settled = call.then(
    (data) => data,
    (error: ApiError) => `${error.code} ${error.status ?? '-'}`,
  );
  await jest.runAllTimersAsync();
  return settled;
}

test.each<[string, string, Parameters<typeof answers>, unknown, number]>([
  ['the envelope decides: OK with 401', 'GET', [ok('data', 401)], 'data', 1],
  ['the envelope decides: no OK with 200', 'GET', [failed('EMAIL_SAME', 200)], 'EMAIL_SAME 200', 1],
  ['a failure without a code', 'GET', [{ status: 200, body: '{}' }], 'UNKNOWN 200', 1],
  ['a body that is null', 'GET', [{ status: 200, body: 'null' }], 'UNKNOWN 200', 1],
  ['an ordinary server error', 'GET', [failed('BROKEN', 500)], 'BROKEN 500', 1],
  ['a gateway that comes back', 'GET', [html(503), html(503), ok(1)], 1, 3],
  ['a gateway that stays down', 'GET', [html(502)], 'BAD_RESPONSE 502', 3],
  ['a connection that comes back', 'GET', [lost, ok(1)], 1, 2],
  ['a connection that stays lost', 'GET', [lost], 'NETWORK -', 2],
  ['both troubles after each other', 'GET', [lost, html(502), html(504), ok(1)], 1, 4],
  ['a silent connection', 'GET', [silent], 'TIMEOUT -', 1],
  ['a lost change', 'PUT', [lost, ok(1)], 1, 2],
  ['a change in a silent connection', 'PATCH', [silent, ok(1)], 1, 2],
  [
    'a deletion that was carried out unanswered',
    'DELETE',
    [lost, failed('GONE', 404)],
    undefined,
    2,
  ],
  ['one of something that never was', 'DELETE', [failed('GONE', 404)], 'GONE 404', 1],
  ['a creation is never sent twice', 'POST', [lost], 'NETWORK -', 1],
  ['a gateway refuses a file', 'POST', [html(413)], 'CHAT_ATTACHMENTS_TOO_BIG 413', 1],
  ['also in a change that may be repeated', 'PUT', [html(413)], 'CHAT_ATTACHMENTS_TOO_BIG 413', 1],
  ['a gateway asks to wait', 'POST', [html(429)], 'BAD_RESPONSE 429', 1],
  ['nor through a gateway that is down', 'POST', [html(503)], 'BAD_RESPONSE 503', 1],
])('%s', async (_, method, replies, result, requests) => {
  answers(...replies);
  expect(await outcome(api('/x', { method }))).toEqual(result);
  expect(sent).toHaveLength(requests);
});

test('only the service sets the calendar, not the router that answers in its place', async () => {
  const dated = (reply: Reply, ageMs: number) => ({
    ...reply,
    date: new Date(Date.now() - ageMs).toUTCString(),
  });
  const ageNow = async (reply: Reply) => {
    answers(reply);
    await outcome(api('/x'));
    return Math.round((Date.now() - serviceNow()) / DAY_MS);
  };
  expect(await ageNow(dated(failed('BROKEN', 500), 2 * DAY_MS))).toBe(2);
  expect(await ageNow(dated(html(200), 4000 * DAY_MS))).toBe(2);
  expect(await ageNow(dated({ status: 200, body: '{"captive":true}' }, 4000 * DAY_MS))).toBe(2);
  expect(await ageNow(dated(ok(1), 0))).toBe(0);
});

test.each<[string, () => Promise<unknown>]>([
  ['a help question', () => help.ask('How?', 'en')],
  ['a check of a spreadsheet', () => custom.sheetsProbe('o', 'https://sheet.test')],
])('%s fails after one long silence, but survives a lost connection', async (_, ask) => {
  answers(silent, ok({}));
  expect(await outcome(ask())).toBe('TIMEOUT -');
  answers(lost, ok({ text: '', title: '', tabs: [] }));
  expect(await outcome(ask())).toBeInstanceOf(Object);
  expect(sent).toHaveLength(3);
});

test('a change that has waited for another system is not begun anew', async () => {
  answers(silent, ok({}));
  const settings = { credentials: {}, config: {} };
  expect(await outcome(connections.saveSettings('o', 'iiko', 'b', settings))).toBe('TIMEOUT -');
  expect(sent).toHaveLength(1);
});

test('a deletion that went unanswered is done when the next try finds nothing', async () => {
  answers(lost, lost, failed('GONE', 404));
  expect(await outcome(api('/links/1', { method: 'DELETE' }))).toBe('NETWORK -');
  expect(await outcome(api('/links/1', { method: 'DELETE' }))).toBeUndefined();
  expect(await outcome(api('/links/2', { method: 'DELETE' }))).toBe('GONE 404');
});

test('a refusal can prove that the unanswered try was carried out', async () => {
  answers(lost, failed('AUTH_CODE_COOLDOWN', 429, { data: { retry_in_seconds: 60 } }));
  const rules = { method: 'POST', repeats: true, provedBy: 'AUTH_CODE_COOLDOWN' };
  expect(await outcome(api('/code', rules))).toEqual({ retry_in_seconds: 60 });
  expect(await outcome(api('/code', { ...rules, body: 'other' }))).toBe('AUTH_CODE_COOLDOWN 429');
});

/** Sends both at once; gives what arrived, in order. The first one's connection is lost once. */
async function changeTwice(older: () => Promise<unknown>, newer: () => Promise<unknown>) {
  const arrived: string[] = [];
  mockService = ({ path, options }) => {
    if (sent.length === 1) return lost();
    arrived.push(`${path} ${String(options.body)}`);
    return ok([]);
  };
  await outcome(Promise.all([older(), newer()]));
  return arrived;
}

const save = (path: string, body: unknown, changes?: string) => () =>
  api(path, { method: 'PUT', body, changes });

type Save = () => Promise<unknown>;

test.each<[string, 'waits' | 'goes out at once', Save, Save]>([
  ['of the same', 'waits', save('/role', 1), save('/role', 2)],
  ['of something else', 'goes out at once', save('/role', 1), save('/name', 2)],
  [
    'of the same at another address',
    'waits',
    save('/versions/1', 1, '/version'),
    save('/versions/2', 2, '/version'),
  ],
])('after an unanswered one, a change %s %s', async (_, expected, older, newer) => {
  const arrived = await changeTwice(older, newer);
  const [alone = ''] = await changeTwice(older, async () => {});
  expect(arrived.indexOf(alone)).toBe(expected === 'waits' ? 0 : 1);
});

test.each<[string, Save]>([
  ['a setting', save('/role', 1)],
  ['a list', () => grants.changeForDashboard('o', 'd', (newest) => [...newest, 'cleo'])],
])('a browser asks before a reload until each change of %s has arrived', async (_, change) => {
  let guards = 0;
  jest.mocked(guardUnload).mockImplementation(() => {
    guards += 1;
    return () => void (guards -= 1);
  });
  const guardedAt: boolean[] = [];
  mockService = () => {
    guardedAt.push(guards > 0);
    return ok([]);
  };
  await outcome(Promise.all([change(), change()]));
  expect(guardedAt).not.toContain(false);
  expect(guards).toBe(0);
});

test('a change that has to wait until after a sign-out is sent for the one who made it', async () => {
  let answerFirst: (reply: Reply) => void = () => {};
  mockService = () =>
    sent.length === 1 ? new Promise<Reply>((resolve) => (answerFirst = resolve)) : ok(null);
  const changes = [save('/role', 1)(), save('/role', 2)()];
  await clearTokens();
  await saveTokens('next', 'refresh-of-next');
  await save('/role', 3)();
  answerFirst(ok(null));
  await Promise.all(changes);
  expect(sent).toEqual(['PUT /role Bearer old', 'PUT /role Bearer next', 'PUT /role Bearer old']);
});

test('a change of access that waits for its list until after a sign-out is saved for the one who made it', async () => {
  const change = grants.changeForDashboard('o', 'd', (newest) => [...newest, 'cleo']);
  mockService = ({ options }) => ok(options.method === 'PUT' ? ['saved'] : ['ann']);
  await clearTokens();
  await saveTokens('next', 'refresh-of-next');
  expect(await outcome(change)).toEqual(['saved']);
  const url = '/orgs/o/dashboards/d/grants';
  expect(sent).toEqual([`GET ${url} Bearer old`, `PUT ${url} Bearer old`]);
});

const add = (id: string) =>
  grants.changeForDashboard('o', 'd', (newest) => [...newest.filter((one) => one !== id), id]);

test('a change of access that nobody answers is made again to the list as colleagues have left it', async () => {
  let granted = ['ann', 'bob'];
  mockService = ({ options }) => {
    if (options.method !== 'PUT') return ok(granted);
    const isFirst = sent.filter((request) => request.startsWith('PUT')).length === 1;
    if (!isFirst) granted = JSON.parse(String(options.body)).user_ids;
    // A colleague's change, made during the silence.
    else granted = ['ann'];
    return isFirst ? silent() : ok(granted);
  };
  expect(await outcome(add('cleo'))).toEqual(['ann', 'cleo']);
});

test('a change of access is tried again while the service is being restarted', async () => {
  answers(ok(['ann']), failed('MAINTENANCE', 503), ok(['ann']), ok(['ann', 'cleo']));
  expect(await outcome(add('cleo'))).toEqual(['ann', 'cleo']);
});

test('after an unclear outcome the screen loads anew once the service itself answers', async () => {
  const onDue = jest.fn();
  const stop = onUnclearOutcome(onDue);
  const replies = [html(200), failed('BROKEN', 500), failed('ACCESS_TOKEN_INVALID', 401)];
  mockService = ({ path, options }) => {
    if (options.method === 'PUT') return lost();
    // It is written for whoever watches the service, in any format.
    if (path === '/health') return { status: 200, body: 'up' };
    return replies.shift() ?? html(500);
  };
  expect(await outcome(api('/role', { method: 'PUT' }))).toBe('NETWORK -');
  expect(replies).toEqual([]);
  expect(onDue).toHaveBeenCalledTimes(1);
  stop();
});

test('a language that the service cannot take is not sent for ever', async () => {
  const reload = jest.fn(() => void auth.setLocale('ky').catch(() => {}));
  const stop = onUnclearOutcome(reload);
  mockService = ({ options }) => (options.method === 'PUT' ? html(404) : ok({}));
  expect(await outcome(auth.setLocale('ky'))).toBe('BAD_RESPONSE 404');
  stop();
  expect(reload).not.toHaveBeenCalled();
});

test('an unanswered change of access loads the screen anew only if the next try fails too', async () => {
  const onDue = jest.fn();
  const stop = onUnclearOutcome(onDue);
  answers(ok([]), silent, ok(['ann']));
  expect(await outcome(add('cleo'))).toEqual(['ann']);
  expect(onDue).not.toHaveBeenCalled();
  answers(ok([]), silent, failed('FORBIDDEN', 403));
  expect(await outcome(add('cleo'))).toBe('FORBIDDEN 403');
  expect(onDue).toHaveBeenCalledTimes(1);
  stop();
});

test('changes of access that have to wait are saved together, and fail together', async () => {
  answers(ok(['ann']));
  await outcome(Promise.all([add('bob'), add('cleo'), add('dan')]));
  expect(sent).toHaveLength(2);
  mockService = ({ options }) => (options.method === 'PUT' ? silent() : ok([]));
  const first = add('bob').catch(() => 'failed');
  await jest.advanceTimersByTimeAsync(1);
  const others = [add('cleo'), add('dan')].map((change) => change.catch(() => 'failed'));
  expect(await outcome(Promise.all([first, ...others]))).toEqual(Array(3).fill('failed'));
  expect(sent).toHaveLength(2 + 4);
});

test('a change of access never overtakes one that was made on another list', async () => {
  answers(ok([]));
  const ofDashboard = () => grants.changeForDashboard('o', 'd', () => ['ann']);
  const ofMember = () => grants.changeForMember('o', 'ann', () => []);
  await outcome(Promise.all([ofDashboard(), ofMember(), ofDashboard()]));
  const saved = sent.filter((request) => request.startsWith('PUT')).map((one) => one.split('/')[3]);
  expect(saved).toEqual(['dashboards', 'members', 'dashboards']);
});

test.each<[string, () => Promise<unknown>]>([
  ['published', () => dashboards.publish('o', 'new', { user_ids: ['ann'] })],
  [
    'created',
    () =>
      dashboards.create('o', { name: 'New', point_ids: ['p'], grant_user_ids: ['ann'] }, [
        { id: 'a' },
      ]),
  ],
])(
  'a change of a member’s access keeps a dashboard that is just being %s for them',
  async (_, share) => {
    let ofAnn = ['a'];
    mockService = async ({ options }) => {
      if (options.method === 'PUT') ofAnn = JSON.parse(String(options.body)).dashboard_ids;
      if (options.method !== 'POST') return ok(ofAnn);
      await new Promise((resolve) => setTimeout(resolve, 8_000));
      ofAnn = [...ofAnn, 'new'];
      return ok({ id: 'new' });
    };
    const change = () => grants.changeForMember('o', 'ann', (newest) => [...newest, 'b']);
    const shared = share();
    await jest.advanceTimersByTimeAsync(1);
    await outcome(Promise.all([shared, change()]));
    expect(ofAnn).toEqual(['a', 'new', 'b']);
  },
);

test('the pauses before a repeat grow', async () => {
  const times: number[] = [];
  mockService = () => {
    times.push(Date.now());
    return html(503);
  };
  await outcome(api('/x'));
  expect(times.map((time) => time - (times[0] ?? 0))).toEqual([0, 600, 2_400]);
});

test('a failure keeps what the service said and shows it trimmed', async () => {
  answers(failed('EMAIL_SAME', 409, { message: ' Same address. ', data: { left: 3 } }));
  const error = await api('/x').catch((reason: unknown) => reason);
  expect(error).toMatchObject({
    cause: ' Same address. ',
    message: 'Same address.',
    data: { left: 3 },
  });
});

/** Knows one access token at a time and gives the next one for the right refresh token. */
function serviceWithTokens() {
  let valid = 'new-1';
  let refresh = 'refresh-1';
  mockService = ({ path, options }) => {
    if (path !== '/auth/refresh') {
      const known = options.headers?.Authorization === `Bearer ${valid}`;
      return known ? ok(path) : failed('ACCESS_TOKEN_INVALID', 401);
    }
    if (options.body !== JSON.stringify({ refresh_token: refresh })) {
      return failed('REFRESH_TOKEN_INVALID', 401);
    }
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
  expect(sent).toHaveLength(7);
  expect(await secureStore.get('pelmora.auth.refresh')).toBe('refresh-2');
});

test('once the service has shown how long a token lasts, an old one is renewed first', async () => {
  const quarter = 15 * 60_000;
  let [issued, count] = [Date.now(), 0];
  mockService = ({ path }) => {
    if (path !== '/auth/refresh') {
      return Date.now() - issued < quarter ? ok(path) : failed('ACCESS_TOKEN_INVALID', 401);
    }
    issued = Date.now();
    return ok({ access_token: `new-${(count += 1)}`, refresh_token: 'r' });
  };
  jest.advanceTimersByTime(quarter);
  expect(await outcome(api('/a'))).toBe('/a');
  expect(await outcome(api('/b'))).toBe('/b');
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
  expect(await outcome(api('/a', { auth: false }))).toBe('ACCESS_TOKEN_INVALID 401');
  expect(sent).toEqual(['GET /a -']);
});

test('a second refusal is final', async () => {
  mockService = ({ path }) =>
    path === '/auth/refresh'
      ? ok({ access_token: 'new', refresh_token: 'r' })
      : failed('AUTH_REQUIRED', 401);
  expect(await outcome(api('/a'))).toBe('AUTH_REQUIRED 401');
  expect(sent).toHaveLength(3);
});

test('a token that another tab has already renewed ends nothing: its new one is taken', async () => {
  await secureStore.set('pelmora.auth.access', 'theirs');
  await secureStore.set('pelmora.auth.refresh', 'refresh-2');
  answers(failed('ACCESS_TOKEN_INVALID', 401), failed('REFRESH_TOKEN_INVALID', 401), ok('data'));
  expect(await outcome(api('/orgs/'))).toBe('data');
  expect(sent.at(-1)).toBe('GET /orgs/ Bearer theirs');
});

test('a token that another tab has renewed is taken over without using up a refresh token', async () => {
  await secureStore.set('pelmora.auth.access', 'theirs');
  await secureStore.set('pelmora.auth.refresh', 'refresh-2');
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
  answers(expired, failed('REFRESH_TOKEN_INVALID', 401), expired, fresh, ok('data'));
  expect(await outcome(api('/orgs/'))).toBe('data');
  expect(sent.at(-1)).toBe('GET /orgs/ Bearer fresh');
});

test('a refusal that arrives after the refresh starts no second one', async () => {
  serviceWithTokens();
  const service = mockService;
  mockService = async (request) => {
    if (request.path === '/slow') await new Promise((resolve) => setTimeout(resolve, 100));
    return service(request);
  };
  expect(await outcome(Promise.all([api('/slow'), api('/a')]))).toEqual(['/slow', '/a']);
  expect(sent.filter((request) => request.includes('/auth/refresh'))).toHaveLength(1);
});

test.each([{}, null, { access_token: 'new' }])(
  'a refresh reply of %j keeps the session',
  async (pair) => {
    answers(failed('AUTH_REQUIRED', 401), ok(pair));
    expect(await outcome(api('/a'))).toBe('BAD_RESPONSE -');
    expect(authHeader()).toEqual({ Authorization: 'Bearer old' });
    expect(await secureStore.get('pelmora.auth.refresh')).toBe('refresh-1');
  },
);

test('a refused refresh ends the session, a lost connection does not', async () => {
  const reasons: string[] = [];
  const leave = onSessionLost((reason) => reasons.push(reason));
  mockService = ({ path }) => (path === '/auth/refresh' ? lost() : failed('AUTH_REQUIRED', 401));
  expect(await outcome(api('/a'))).toBe('NETWORK -');
  expect([reasons, authHeader()]).toEqual([[], { Authorization: 'Bearer old' }]);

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
  mockService = ({ path }) =>
    path === '/auth/refresh'
      ? new Promise<Reply>((resolve) => (answerRefresh = resolve))
      : failed('AUTH_REQUIRED', 401);
  const old = outcome(api('/mine', { method: 'DELETE' }));
  await jest.advanceTimersByTimeAsync(1);
  await clearTokens();
  await saveTokens('next', 'refresh-of-next');
  answerRefresh(late);

  expect(await old).toBe('AUTH_REQUIRED 401');
  expect(sent.filter((request) => request.startsWith('DELETE'))).toHaveLength(1);
  expect(authHeader()).toEqual({ Authorization: 'Bearer next' });
  expect(await secureStore.get('pelmora.auth.refresh')).toBe('refresh-of-next');
  expect(lostListener).not.toHaveBeenCalled();
  leave();
});

test('the header for a refused picture is fresh, or empty when the session is over', async () => {
  serviceWithTokens();
  expect(await refreshAuthHeader()).toEqual({ Authorization: 'Bearer new-2' });
  await clearTokens();
  expect(await refreshAuthHeader()).toEqual({});
});

test.each([
  ['DASHBOARD_REVISION_CONFLICT', 503, true],
  ['DASHBOARD_REVISION_CONFLICT', 409, false],
  ['BAD_RESPONSE', undefined, true],
])('%s with status %s may pass by itself: %s', (code, status, transient) => {
  expect(isTransientError(new ApiError(code, '', null, status))).toBe(transient);
});
