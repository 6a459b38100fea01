/*
 * Checks which requests the API calls send and what they make of the replies. Only the service's
 * address and the transport are mocked, so paths, bodies, reply readers and the token store are
 * the real ones. `mockFetch` records each request and answers with `mockReply`, which a test sets
 * before its call. The deletion tests replace that answer with one that depends on the method,
 * since a refused deletion is followed by a look at the list.
 */
import { secureStore } from '@/platform/storage/secureStore';
import { auth } from './account/auth';
import { dashboards } from './dashboards/dashboards';
import { widgets } from './dashboards/widgets';
import { connections } from './data/connections';
import { businessContext } from './organisation/businessContext';
import { geo } from './organisation/geo';
import { points } from './organisation/points';
import { team } from './organisation/team';
import { authHeader } from './tokens';
import type { RequestOptions } from './transport/transports';

let mockReply: object = { status: 'OK' };
/**
 * Jest lifts `jest.mock` above the imports and lets its factory name an outer variable only if the
 * name begins with `mock`.
 */
const mockFetch = jest.fn(async (_url: string, _options: RequestOptions) => ({
  status: 200,
  headers: { get: () => null },
  // Read when the reply is parsed, so a test can assign a new `mockReply` between two calls.
  json: async () => mockReply,
}));

jest.mock('@/platform/network/service', () => ({
  API_BASE: 'https://api.test/v1',
  apiEnabled: true,
}));
jest.mock('./transport/requestTransport', () => ({
  // The inner function puts off reading `mockFetch` until a request is sent. The factory may run
  // while the imports load, when that constant has no value yet.
  transportWithTimeout: () => (url: string, options: RequestOptions) => mockFetch(url, options),
}));

beforeEach(() => {
  // This forgets the recorded calls but keeps the implementation. One set by a test stays for
  // those after it; the deletion tests, which set one, come last.
  mockFetch.mockClear();
  mockReply = { status: 'OK', data: {} };
});

// Each row expects the method, the path with its query and the JSON body, if there is one. The
// blank search is trimmed to nothing and leaves the query, whereas `offset=0` stays: empty values
// are dropped, zero is not.
test.each<[string, () => Promise<unknown>, string]>([
  [
    'places without a search',
    () => geo.places({ country: 'KZ', lang: 'ru', q: ' ' }),
    'GET /geo/places?country=KZ&lang=ru&limit=50&offset=0',
  ],
  [
    'one binding is disconnected',
    () => connections.disconnect('o', 'iiko', undefined, 'b'),
    'DELETE /orgs/o/connections/iiko?binding_id=b',
  ],
  ['a catalogue without filters', () => widgets.catalog('o'), 'GET /orgs/o/widget-catalog'],
  [
    'a catalogue with templates',
    () => widgets.catalog('o', null, { includeSystem: true }),
    'GET /orgs/o/widget-catalog?include_system=true',
  ],
  [
    'widgets of a week',
    () => widgets.run('o', 'd', { period: 'week', target_date: '2026-03-05', load: 'open' }),
    'GET /orgs/o/dashboards/d/widgets?period=week&target_date=2026-03-05&load=open',
  ],
  [
    'a conversation without a period',
    () => widgets.dashboardChangeChat('o', 'd'),
    'GET /orgs/o/dashboards/d/change-chat?period_type=day',
  ],
  [
    'an answer without files',
    () => widgets.dashboardChangeAnswer('o', 'j', 'yes', [], {}, []),
    'POST /orgs/o/dashboard-change-jobs/j/answer {"answer":"yes","attachments":[]}',
  ],
])('%s', async (_, call, request) => {
  await call().catch(() => {}); // only the request matters here
  // If nothing was sent, the fallback yields "undefined undefined", and the comparison fails with
  // a readable difference instead of a destructuring error.
  const [url, options] = mockFetch.mock.calls[0] ?? [];
  const sent = `${options?.method} ${url} ${options?.body ?? ''}`.trim();
  expect(sent.replace('https://api.test/v1', '')).toBe(request);
});

test('an id that would lead elsewhere is refused before anything is sent', async () => {
  // By the rules for URLs, `/orgs/o/points/..` resolves to `/orgs/o/`, so the deletion would be
  // addressed to the organisation instead of a point.
  await expect(points.remove('o', '..')).rejects.toMatchObject({ code: 'INVALID_PATH' });
  await expect(widgets.run('o', '', { period: 'day' })).rejects.toMatchObject({ name: 'ApiError' });
  expect(mockFetch).not.toHaveBeenCalled();
});

test('a widget’s picture has one address for each size', () => {
  const thumbnail = 'https://api.test/v1/orgs/o/dashboards/d/widgets/w/thumbnail';
  expect(widgets.thumbnailUrl('o', 'd', 'w')).toBe(thumbnail);
  expect(widgets.thumbnailUrl('o', 'd', 'w', null, 'card')).toBe(
    `${thumbnail}?full=true&trim=true`,
  );
  // An empty dashboard id gives an empty address here, where `widgets.run` rejects.
  expect(widgets.thumbnailUrl('o', '', 'w', 'v1')).toBe('');
});

test('an empty label or name of an invitation is none', async () => {
  mockReply = { status: 'OK', data: [{ id: 'i', url: 'u', label: '' }] };
  expect(await team.invites('o')).toMatchObject([{ id: 'i', label: null }]);
  mockReply = { status: 'OK', data: { org_name: 'Café', invitee_name: '' } };
  expect(await team.resolveInvite('t')).toMatchObject({ org_name: 'Café', invitee_name: null });
});

test('a right code begins the session; only a deletion that worked ends it', async () => {
  mockReply = { status: 'OK', data: { tokens: { access_token: 'a', refresh_token: 'r' } } };
  await auth.verifyCode('me@test', '123456');
  expect(authHeader()).toEqual({ Authorization: 'Bearer a' });

  // The mocked HTTP status is still 200, so it is the `status` in the body that makes this reply
  // an error.
  mockReply = { status: 'ERROR', code: 'BROKEN' };
  await expect(auth.deleteAccount(['o'])).rejects.toMatchObject({ code: 'BROKEN' });
  // The failed deletion must leave the session whole, and the next deletion needs it: the steps of
  // this test build on one another.
  expect(await secureStore.get('pelmora.auth.refresh')).toBe('r');

  mockReply = { status: 'OK' };
  await auth.deleteAccount(['o']);
  expect([authHeader(), await secureStore.get('pelmora.auth.refresh')]).toEqual([{}, null]);
});

test('a disconnect without a binding id is never sent', async () => {
  // If the empty id were dropped like other empty values, the request would be `DELETE
  // /orgs/o/connections/iiko`, which names no single binding.
  await expect(connections.disconnect('o', 'iiko', 'p', '')).rejects.toThrow();
  expect(mockFetch).not.toHaveBeenCalled();
});

/**
 * Facts are listed within the whole business context, so their rows wrap the list in that reply.
 */
const asFacts = (data: object[]): object => ({ metric_rules: [], business_facts: data });

// Each row holds the deletion of `x`, then the record by which the list shows that `x` is still
// there. The field that carries the id differs: `user_id`, `folder_id`, a binding's `id` or the
// record's own.
describe.each<[string, () => Promise<unknown>, object, typeof asFacts?]>([
  ['a member', () => team.removeMember('o', 'x'), { user_id: 'x' }],
  ['an invitation', () => team.revokeInvite('o', 'x'), { id: 'x', url: 'u' }],
  ['a location', () => points.remove('o', 'x'), { id: 'x' }],
  ['a folder', () => dashboards.removeFolder('o', 'x'), { id: 'd', folder_id: 'x' }],
  [
    'a source',
    () => connections.disconnect('o', 'iiko', 'p', 'x'),
    { plugin_id: 'iiko', bindings: [{ id: 'x', point_id: 'p' }] },
  ],
  ['a fact', () => businessContext.forgetFact('o', 'x'), { id: 'x' }, asFacts],
])('deleting %s that is not found', (_, remove, record, dataOf = (list: object[]) => list) => {
  // The last value is the expected error code, or undefined for success. When the list itself
  // fails, the caller still gets `GONE`, the deletion's own error, and not `ORG_NOT_FOUND`.
  test.each([
    ['works when a colleague has deleted it', { status: 'OK', data: dataOf([]) }, undefined],
    ['fails when it is still there', { status: 'OK', data: dataOf([record]) }, 'GONE'],
    ['fails when the access has gone', { status: 'ERROR', code: 'ORG_NOT_FOUND' }, 'GONE'],
  ])('%s', async (_case, list, outcome) => {
    mockFetch.mockImplementation(async (_url, { method }) => ({
      status: method === 'GET' ? 200 : 404,
      headers: { get: () => null },
      // Every method but GET is refused, so success can only come from what the list shows.
      json: async () => (method === 'GET' ? list : { status: 'ERROR', code: 'GONE' }),
    }));
    // A deletion that works resolves with undefined and a failed one is turned into its code, so
    // one comparison covers both.
    const failed = await remove().catch((error: { code: string }) => error.code);
    expect(failed).toBe(outcome);
  });
});
