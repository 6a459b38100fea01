/*
 * Runs `api` and some calls built on it against scripted replies, and checks both the result and
 * the number of requests it took. A test queues replies with `answers`, and `outcome` turns a
 * failure into its code and status, such as `BROKEN 500`, with `-` where no reply came. The last
 * queued reply also serves every further request, so a single `html(502)` stands for a gateway
 * that stays down. `sent` goes on counting through a second `answers` in the same test.
 */
import { serviceNow } from '@/lib/calendar/serviceClock';
import { help } from './account/help';
import { api } from './client';
import { connections } from './data/connections';
import { custom } from './data/custom';
import { ApiError, isTransientError } from './errors';
import {
  answers,
  failed,
  html,
  lost,
  ok,
  outcome,
  sent,
  service,
  signIn,
  signOut,
  silent,
  type Reply,
} from './testing/scriptedService';

jest.mock('@/platform/network/service', () => ({
  API_BASE: 'https://api.test/v1',
  apiEnabled: true,
}));
// Jest moves this call above the imports, so the factory loads the module itself. It yields the
// same instance that the tests import, which is why `answers` and `sent` see the requests of
// `api`.
jest.mock('./transport/requestTransport', () => jest.requireActual('./testing/scriptedService'));

beforeEach(signIn);
afterEach(signOut);

const DAY_MS = 86_400_000;

// Columns: name, method, replies in order, expected outcome, number of requests. Lost connections
// and gateway errors are counted apart: one repeat for the first and two for the second, so lost,
// 502, 504, OK takes 4 requests.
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
  // `toUTCString` drops the milliseconds, so the ages below are rounded to whole days.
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
  // This and the next expectation rely on the one before them: the clock must stay 2 days behind,
  // though these replies are dated 4000 days back.
  expect(await ageNow(dated(html(200), 4000 * DAY_MS))).toBe(2);
  expect(await ageNow(dated({ status: 200, body: '{"captive":true}' }, 4000 * DAY_MS))).toBe(2);
  expect(await ageNow(dated(ok(1), 0))).toBe(0);
});

test.each<[string, () => Promise<unknown>]>([
  ['a help question', () => help.ask('How?', 'en')],
  ['a check of a spreadsheet', () => custom.sheetsProbe('o', 'https://sheet.test')],
])('%s fails after one long silence, but survives a lost connection', async (_, ask) => {
  // The `ok` behind the silence would turn the outcome into an object if the call were repeated.
  answers(silent, ok({}));
  expect(await outcome(ask())).toBe('TIMEOUT -');
  answers(lost, ok({ text: '', title: '', tabs: [] }));
  expect(await outcome(ask())).toBeInstanceOf(Object);
  // One request for the silence, and two for the lost connection and its repeat.
  expect(sent).toHaveLength(3);
});

test('a change that has waited for another system is not begun anew', async () => {
  answers(silent, ok({}));
  const settings = { credentials: {}, config: {} };
  expect(await outcome(connections.saveSettings('o', 'iiko', 'b', settings))).toBe('TIMEOUT -');
  expect(sent).toHaveLength(1);
});

test('a deletion that went unanswered is done when the next try finds nothing', async () => {
  // The first call uses up both losses, the second meets the 404. The third gets the same 404, but
  // nothing went unanswered under its path, so it fails.
  answers(lost, lost, failed('GONE', 404));
  expect(await outcome(api('/links/1', { method: 'DELETE' }))).toBe('NETWORK -');
  expect(await outcome(api('/links/1', { method: 'DELETE' }))).toBeUndefined();
  expect(await outcome(api('/links/2', { method: 'DELETE' }))).toBe('GONE 404');
});

test('a refusal can prove that the unanswered try was carried out', async () => {
  // The first call takes two requests and returns the refusal's `data`. With another body no
  // unanswered try precedes, so the same code is an ordinary failure.
  answers(lost, failed('AUTH_CODE_COOLDOWN', 429, { data: { retry_in_seconds: 60 } }));
  const rules = { method: 'POST', repeats: true, provedBy: 'AUTH_CODE_COOLDOWN' };
  expect(await outcome(api('/code', rules))).toEqual({ retry_in_seconds: 60 });
  expect(await outcome(api('/code', { ...rules, body: 'other' }))).toBe('AUTH_CODE_COOLDOWN 429');
});

test('the pauses before a repeat grow', async () => {
  const times: number[] = [];
  service.answer = () => {
    times.push(Date.now());
    return html(503);
  };
  await outcome(api('/x'));
  // Counted from the first request: the pauses are 600 ms and then 1,800 ms.
  expect(times.map((time) => time - (times[0] ?? 0))).toEqual([0, 600, 2_400]);
});

test('a failure keeps what the service said and shows it trimmed', async () => {
  answers(failed('EMAIL_SAME', 409, { message: ' Same address. ', data: { left: 3 } }));
  // Had the call succeeded, its result would land here and fail the match below.
  const error = await api('/x').catch((reason: unknown) => reason);
  expect(error).toMatchObject({
    cause: ' Same address. ',
    message: 'Same address.',
    data: { left: 3 },
  });
});

// The code alone does not decide: the same conflict is transient with 503 and final with 409.
test.each([
  ['DASHBOARD_REVISION_CONFLICT', 503, true],
  ['DASHBOARD_REVISION_CONFLICT', 409, false],
  ['BAD_RESPONSE', undefined, true],
])('%s with status %s may pass by itself: %s', (code, status, transient) => {
  expect(isTransientError(new ApiError(code, '', null, status))).toBe(transient);
});
