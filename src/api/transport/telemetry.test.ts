/*
 * Pins down what telemetry reveals and how often: ids vanish from paths, repeated failures are
 * thinned out, and successes count only when slow. A hand-moved clock and a recording function
 * stand in for the real ones.
 */
import { createApiTelemetry, normalizeApiPath } from './telemetry';

test.each([
  ['/orgs/3f2b8a4e-9c1d-4e5f-8a7b-6c5d4e3f2a1b/dashboards?period=day', '/orgs/:id/dashboards'],
  ['/invites/Kq7_short/accept', '/invites/:id/accept'],
  ['/orgs/7/invites/42', '/orgs/7/invites/:id'],
  ['/auth/code/request', '/auth/code/request'],
])('%s is reported as %s', (path, shape) => expect(normalizeApiPath(path)).toBe(shape));

test('a failure that goes on is reported once in a while, a quick success never', () => {
  const track = jest.fn();
  let now = 0;
  const telemetry = createApiTelemetry(track, () => now);
  const call = { path: '/orgs/', method: 'GET', durationMs: 120.4 };
  // Seven failures, at 0 to 30 s, give two events: the first, and the one at 30 s, when the window
  // has passed.
  for (now = 0; now <= 30_000; now += 5_000) telemetry.failure({ ...call, code: 'NETWORK' });
  // The code is part of the dedupe key, so this one is reported at once.
  telemetry.failure({ ...call, code: 'TIMEOUT', status: 504, requestId: 'r1' });
  telemetry.success({ ...call, durationMs: 4_999 });
  telemetry.success({ ...call, durationMs: 5_000 });

  const network = {
    code: 'NETWORK',
    kind: 'infra',
    path: '/orgs/',
    method: 'GET',
    duration_ms: 120,
  };
  expect(track.mock.calls).toEqual([
    ['api_error', network],
    ['api_error', network],
    ['api_error', { ...network, code: 'TIMEOUT', kind: 'business', status: 504, request_id: 'r1' }],
    ['api_slow', { path: '/orgs/', method: 'GET', duration_ms: 5_000 }],
  ]);
});
