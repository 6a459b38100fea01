/*
 * Runs registration and revocation against a service whose requests stay open until a test answers
 * or refuses them, which lets a sign-out fall in the middle of a registration. The module under
 * test keeps its state between tests, so each begins by revoking.
 */
import { AppState } from 'react-native';
import { postAfterSession } from '@/api/lastRequest';
import { resetSessionState } from '@/lib/state/sessionReset';
import { notifications } from '@/platform/system/notifications';
import { answer, forgetRequests, refuse, sent } from '@/session/testing/heldService';
import { followUnrevokedToken, revokePushToken, syncPushToken } from './pushToken';

jest.mock('@/api/client', () => jest.requireActual('@/session/testing/heldService'));
jest.mock('@/api/lastRequest', () => ({ postAfterSession: jest.fn(async () => {}) }));
jest.mock('@/platform/network/service', () => ({ apiEnabled: true }));
jest.mock('@/platform/system/notifications', () => ({
  notifications: {
    available: true,
    nameChannel: async () => {},
    permission: async () => ({ granted: true }),
    token: async () => 'device',
    dropToken: jest.fn(async () => {}),
    setBadge() {},
  },
}));

// The ten-second limit on a revocation is a timer too; faked, it does not run in real time.
jest.useFakeTimers();

const REGISTER = 'POST /push/tokens';
const TOKENS = { access: 'a', refresh: 'r' };

/**
 * Tells whether a sync sends anything. The sync is not awaited, because it would stay pending
 * until its request is answered.
 */
async function registers() {
  forgetRequests();
  void syncPushToken();
  return (await sent()).length > 0;
}

// Clears the stored token and the synchronised flag that the test before may have left.
beforeEach(() => revokePushToken(null));

test('a failed registration is repeated, an accepted one is not', async () => {
  await registers();
  await refuse(REGISTER);
  expect(await registers()).toBe(true);
  await answer(REGISTER, null);
  expect(await registers()).toBe(false);
});

test('a registration that a sign-out overtakes is revoked, and the next user registers', async () => {
  await registers();
  const revoked = revokePushToken(TOKENS);
  resetSessionState();
  await sent();
  // The revocation waits for the registration in flight; sent earlier, it could be overtaken by
  // the registration and leave the token active.
  expect(postAfterSession).not.toHaveBeenCalled();
  await answer(REGISTER, null);
  await revoked;
  expect(postAfterSession).toHaveBeenCalledWith(TOKENS, '/push/tokens/revoke', { token: 'device' });
  expect(await registers()).toBe(true);
});

test.each([
  ['a sign-out without a connection', TOKENS],
  ['a session that the service has ended', null],
])('after %s the device gives up its token, as soon as it can', async (_, endedSession) => {
  const open = jest.spyOn(AppState, 'addEventListener');
  followUnrevokedToken();
  const dropped = jest.mocked(notifications.dropToken).mockClear();
  await registers();
  await answer(REGISTER, null);
  // With tokens, the failed request leads to `dropToken`; without tokens that is the first step
  // anyway.
  jest.mocked(postAfterSession).mockRejectedValue(new Error('offline'));
  // The first drop fails too, so the unrevoked mark stays stored for a later attempt.
  dropped.mockRejectedValueOnce(new Error('offline'));
  await revokePushToken(endedSession);
  expect(dropped).toHaveBeenCalledTimes(1);

  // The first return to the app drops the token and clears the mark; the second finds no mark.
  // With the failed attempt that makes two calls, not three.
  for (let times = 0; times < 2; times++) {
    open.mock.lastCall?.[1]('active');
    await sent();
  }
  expect(dropped).toHaveBeenCalledTimes(2);
  expect(await registers()).toBe(true);
});
