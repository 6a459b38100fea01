/*
 * Checks that a value can't add or climb segments of a request path, and that a refused path gives
 * no URL.
 */
import { path, query, serviceUrl } from './path';

jest.mock('@/platform/network/service', () => ({ API_BASE: 'https://api.test/v1' }));

test.each([
  ['o1', '/orgs/o1/logo'],
  ['../admin?x=1#y', '/orgs/..%2Fadmin%3Fx%3D1%23y/logo'],
  ['', ''],
  ['.', ''],
  ['..', ''],
])('the id %j stays one segment or is refused', (id, built) => {
  expect(path`/orgs/${id}/logo`).toBe(built);
  expect(serviceUrl(path`/orgs/${id}/logo`)).toBe(built && `https://api.test/v1${built}`);
});

test('a query may hold anything, and names only what is set', () => {
  // Past the question mark dots lead nowhere, so ".." passes there.
  expect(path`/orgs/${7}/chat?q=${'..'}&x=${'a b'}`).toBe('/orgs/7/chat?q=..&x=a%20b');
  // Zero counts as set.
  expect(query({ q: '', a: null, offset: 0, name: 'a b' })).toBe('?offset=0&name=a+b');
  expect(query({ a: undefined })).toBe('');
});
