/*
 * Runs the boot under fake timers with requests held open, so that a test sets the moment of a
 * reply, a failure or a retry and then reads the status or the requests sent. The session check is
 * mocked to succeed, and each test begins with a fresh boot whose two requests are already under
 * way.
 */
import { connectionWorks } from '@/api/transport/connection';
import { resetSessionState } from '@/lib/state/sessionReset';
import { answer, forgetRequests, refuse, sent } from '@/session/testing/heldService';
import { bootState } from './bootState';
import { runBoot, stopBoot } from './runBoot';

jest.mock('@/api/client', () => jest.requireActual('@/session/testing/heldService'));
jest.mock('@/api/tokens', () => ({
  ...jest.requireActual('@/api/tokens'),
  hasSession: async () => true,
}));
jest.mock('@/platform/network/service', () => ({ apiEnabled: true }));

const steps = {
  onNoSession() {},
  installServices() {},
  onNoOrganisation() {},
  onReady() {},
};
const status = () => bootState.get().status;
const pass = (ms: number) => jest.advanceTimersByTimeAsync(ms);
const requests = async () => (await sent()).map(([request]) => request);

beforeEach(async () => {
  jest.useFakeTimers();
  resetSessionState();
  forgetRequests();
  void runBoot(steps);
  await pass(0);
});

afterEach(() => {
  stopBoot();
  jest.useRealTimers();
});

test('a start is given up 15 seconds after the last reply, not after its beginning', async () => {
  await pass(10_000);
  connectionWorks();
  // This is 24 seconds after the beginning, but 14 after the reply; one more second reaches the
  // limit of 15.
  await pass(14_000);
  expect(status()).toBe('loading');
  await pass(1_000);
  expect(status()).toBe('failed');
});

test('a retry goes on with the requests under way, and repeats only a failed one', async () => {
  await pass(15_000);
  await refuse('GET /auth/me');
  void runBoot(steps, 'retry');
  await pass(0);
  // The first `/auth/me` failed and is repeated; `/orgs/` is still held, so the retry joins it
  // instead of sending a second.
  expect((await requests()).toSorted()).toEqual(['GET /auth/me', 'GET /auth/me', 'GET /orgs/']);
  await answer('GET /auth/me', { id: 'u' });
  await answer('GET /orgs/', []);
  await pass(0);
  expect(status()).toBe('ok');
});

test('of several retries during one request only one repeats it', async () => {
  void runBoot(steps, 'retry');
  await pass(0);
  void runBoot(steps, 'retry');
  await pass(0);
  // Both retries wait for this one request. The first to see it fail replaces it, and the other
  // finds the replacement and waits for that.
  await refuse('GET /auth/me');
  await pass(0);
  expect((await requests()).toSorted()).toEqual(['GET /auth/me', 'GET /auth/me', 'GET /orgs/']);
});
