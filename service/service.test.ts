/*
 * Starts a real service on a free local port before each test and talks to it over HTTP through
 * `post` and `get`, while `service.control` reaches behind the API to read codes, expire tokens,
 * inject faults or look into the world. The service and its time live in two shared variables that
 * `beforeEach` sets anew, so tests cannot affect one another. Time moves when a test assigns
 * `now`, so cooldowns and expiry need no real waiting.
 */
import { mkdtemp, rm, writeFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { LANGUAGES } from './language.ts';
import { startService, type RunningService } from './start.ts';

let service: RunningService;
let now: Date;

beforeEach(async () => {
  now = new Date('2026-07-28T09:00:00Z');
  // The arrow function reads the variable at each call, so a later assignment to `now` reaches the
  // service that is already running.
  service = await startService({ now: () => now });
});

// Returning the promise makes the runner wait. Closing also cuts open connections; without that,
// the request that the `silence` test leaves unanswered would hold the server open.
afterEach(() => service.close());

async function post(address: string, body: unknown, token?: string) {
  const reply = await fetch(`${service.url}/api/v1${address}`, {
    method: 'POST',
    headers: token ? { Authorization: `Bearer ${token}` } : {},
    body: JSON.stringify(body),
  });
  // The HTTP status goes under `http` because the body has a `status` of its own, such as 'OK'.
  return { http: reply.status, ...(await reply.json()) };
}

async function get(address: string, token: string, language = 'en') {
  const reply = await fetch(`${service.url}/api/v1${address}`, {
    headers: { Authorization: `Bearer ${token}`, 'Accept-Language': language },
  });
  return { http: reply.status, ...(await reply.json()) };
}

test('signs in by the code that was sent, once', async () => {
  const { control } = service;
  const { email } = control.user;
  expect(await post('/auth/code/request', { email })).toMatchObject({
    status: 'OK',
    data: { cooldown_seconds: 60 },
  });
  // 12 of the 60 seconds have passed, so 48 remain.
  now = new Date(now.getTime() + 12_000);
  expect(await post('/auth/code/request', { email })).toMatchObject({
    code: 'AUTH_CODE_COOLDOWN',
    data: { retry_in_seconds: 48 },
  });
  expect(await post('/auth/code/verify', { email, code: 'x' })).toMatchObject({
    code: 'AUTH_CODE_INVALID',
  });
  // The wrong attempt above must not use up the code: the right one still has to work here.
  const code = control.code();
  const signedIn = await post('/auth/code/verify', { email, code });
  expect(signedIn.data.has_orgs).toBe(true);
  expect(await get('/auth/me', signedIn.data.tokens.access_token)).toMatchObject({
    data: { email, name: 'Aigerim Sadykova' },
  });
  expect(await post('/auth/code/verify', { email, code })).toMatchObject({ status: 'ERROR' });
});

test('renews a pair of tokens, and repeats an answer that may have got lost', async () => {
  const { control } = service;
  const first = control.session();
  // Only the access token stops working; the refresh token from the same session is exchanged
  // below.
  control.expireTokens();
  expect(await get('/auth/me', first.access_token)).toMatchObject({
    http: 401,
    code: 'ACCESS_TOKEN_INVALID',
  });

  const { refresh_token } = first;
  const { data: second } = await post('/auth/refresh', { refresh_token });
  expect(await get('/auth/me', second.access_token)).toMatchObject({ status: 'OK' });
  // The old refresh token brings the same pair again, so a client that never received the first
  // answer can simply retry.
  expect((await post('/auth/refresh', { refresh_token })).data).toEqual(second);

  // The repetition is limited in time: five minutes later the old token is refused. The test does
  // not fix the exact limit.
  now = new Date(now.getTime() + 5 * 60_000);
  expect(await post('/auth/refresh', { refresh_token })).toMatchObject({
    code: 'REFRESH_TOKEN_INVALID',
  });
});

// Columns: the label for the test's name, the person, the method, the address and the expected
// code. A dashboard that the person may not see is reported as not found, whereas a forbidden edit
// of a visible one is reported as denied.
test.each([
  ['someone from outside', 'serik', 'GET', '/orgs/mindal/dashboards', 'ORG_NOT_FOUND'],
  ['a reader who edits', 'sofia', 'DELETE', '/orgs/mindal/dashboards/network', 'PERMISSION_DENIED'],
  [
    'a personal dashboard of another',
    'marina',
    'GET',
    '/orgs/mindal/dashboards/month/widgets?period=day',
    'DASHBOARD_NOT_FOUND',
  ],
  [
    'a dashboard that was not opened to them',
    'azamat',
    'GET',
    '/orgs/mindal/dashboards/kitchen/widgets?period=day',
    'DASHBOARD_NOT_FOUND',
  ],
  ['an unknown endpoint', 'aigerim', 'GET', '/orgs/mindal/unknown', 'NOT_SUPPORTED'],
  [
    'an invalid date',
    'aigerim',
    'GET',
    '/orgs/mindal/dashboards/network/widgets?period=day&target_date=soon',
    'VALIDATION_ERROR',
  ],
])('refuses %s', async (_, person, method, address, code) => {
  expect(await service.control.callAs(person, method, address)).toMatchObject({ code });
});

test('draws every widget for every period in every language', async () => {
  const { access_token } = service.control.session();
  const periods = [
    'period=day&target_date=2026-07-28',
    'period=week&target_date=2026-08-02',
    'period=month&target_date=2026-07-31',
    'period=custom&date_start=2026-01-26&date_end=2026-07-28',
  ];
  for (const [index, language] of LANGUAGES.entries()) {
    // Languages take the four periods in turn instead of trying each combination: index 4 gives 4
    // % 4 = 0, the day again.
    const period = periods[index % periods.length];
    const address = `/orgs/mindal/dashboards/network/widgets?${period}`;
    const { data } = await get(address, access_token, language);
    // Equals the number of names in MAIN_WIDGETS, so a widget added there and to this dashboard
    // changes it.
    expect(data.widgets).toHaveLength(20);
    for (const widget of data.widgets) {
      expect(widget.body_html).toContain(widget.title);
      // These words reach the text when a division by zero or a missing value gets formatted.
      expect(widget.body_html).not.toMatch(/NaN|Infinity|undefined/);
    }
  }
});

test('keeps an order of widgets for each type of period', async () => {
  const { control } = service;
  // A function and not a stored list, so that each call sees the order as it is after the request.
  const widgets = () => control.world.organisations[0]?.dashboards[0]?.widgets ?? [];
  const idsOf = (type: string) =>
    widgets().flatMap(({ id, period_type }) => (period_type === type ? [id] : []));
  const [first = '', second = '', ...others] = idsOf('week');
  const days = idsOf('day');
  // The request leaves out `first` on purpose: the service must put omitted widgets at the end.
  // From a, b, c, d it gets c, d, b and keeps c, d, b, a.
  await control.callAs('aigerim', 'PUT', '/orgs/mindal/dashboards/network/widgets/order', {
    period_type: 'week',
    widget_ids: [...others, second],
  });
  expect(idsOf('week')).toEqual([...others, second, first]);
  expect(idsOf('day')).toEqual(days);
});

test('injects faults until they are used up or removed', async () => {
  const { control } = service;
  const { access_token } = control.session();
  // The last argument is how many times to refuse, so the second request goes through.
  control.refuse('GET /orgs/', { code: 'BUSY', status: 503 }, 1);
  expect(await get('/orgs/', access_token)).toMatchObject({ http: 503, code: 'BUSY' });
  expect(await get('/orgs/', access_token)).toMatchObject({ status: 'OK' });

  // A cut connection makes `fetch` itself reject, so there is no status to check. The fault stays
  // until the returned function is called.
  const lift = control.cut(/auth\/me/);
  await expect(get('/auth/me', access_token)).rejects.toThrow();
  lift();
  expect(await get('/auth/me', access_token)).toMatchObject({ status: 'OK' });

  control.silence('/auth/me');
  // The handler is attached at once because this request fails only when `afterEach` closes the
  // connections, and the rejection would otherwise go unhandled.
  const waiting = get('/auth/me', access_token).catch(() => 'closed');
  await expect(Promise.race([waiting, get('/orgs/', access_token)])).resolves.toMatchObject({
    status: 'OK',
  });
});

test('serves the exported client, and nothing beside it', async () => {
  const folder = await mkdtemp(path.join(tmpdir(), 'client-'));
  await writeFile(path.join(folder, 'index.html'), 'the client');
  // The neighbour's path begins with the folder's whole path, so a check that merely compares the
  // beginnings of paths would let it through.
  await writeFile(`${folder}.txt`, 'a neighbour');
  const pages = await startService({ staticDir: folder });
  const read = async (address: string) => {
    const reply = await fetch(pages.url + address);
    return reply.ok ? reply.text() : reply.status;
  };
  expect(await read('/')).toBe('the client');
  expect(await read('/i/some-invite')).toBe('the client');
  expect(await read('/missing.js')).toBe(404);
  // The slash is encoded because `fetch` resolves a plain "/../" before sending, and the server
  // would never see it.
  expect(await read(`/..%2f${path.basename(folder)}.txt`)).toBe(404);
  // `afterEach` knows only the shared service, so this one is closed here, before its folder is
  // removed.
  await pages.close();
  await Promise.all([rm(folder, { recursive: true }), rm(`${folder}.txt`)]);
});
