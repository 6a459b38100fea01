import { AppState } from 'react-native';
import { track } from '@/analytics/analytics';
import { push } from '@/api/account/push';
import { postAfterSession } from '@/api/lastRequest';
import type { TokenPair } from '@/api/tokens';
import { t } from '@/i18n/translate';
import { sessionGuard } from '@/lib/state/sessionReset';
import { apiEnabled } from '@/platform/network/service';
import { keyValueStore } from '@/platform/storage/keyValueStore';
import { deviceTimeZone } from '@/platform/system/deviceLocale';
import { notifications } from '@/platform/system/notifications';
import { isVisibleAgentDialogPush } from '@/session/intents/agentIntents';

const SENT_TOKEN = 'pelmora.push.sentToken';
const SENT_TIME_ZONE = 'pelmora.push.sentTimeZone';
/** Set from a sign-out until this device gets no more of that user's notifications. */
const UNREVOKED = 'pelmora.push.unrevoked';

/** Registration stops waiting for a revocation after this long. */
const REVOCATION_MS = 10_000;

// Survives logout: `forgetPushToken` resets it, after the token was read for its revocation.
let synchronised = false;
let revocation: Promise<unknown> = Promise.resolve();
/** The registration in flight, which resolves with its token however it ends. */
let registration: Promise<string> | null = null;

/** Shows foreground notifications, except for the dialog that is already open. */
export function installPushHandler() {
  notifications.showWhileInUse((data) => !isVisibleAgentDialogPush(data));
}

/** Tells the service where to send this device's notifications. Never fails; the next start tries again. */
export async function syncPushToken(): Promise<void> {
  if (!apiEnabled || !notifications.available || synchronised) return;
  const isSameSession = sessionGuard();
  try {
    // Arriving after a new registration, the last user's revocation would silence this one.
    await revocation;
    await keyValueStore.remove(UNREVOKED);
    await notifications.nameChannel(t('nset.notificationChannel'));
    if (!(await isPermitted())) return;
    const token = await notifications.token();
    const timeZone = deviceTimeZone();
    const [sentToken, sentTimeZone] = await Promise.all([
      keyValueStore.get(SENT_TOKEN),
      keyValueStore.get(SENT_TIME_ZONE),
    ]);
    if (!isSameSession()) return;
    if (token !== sentToken || (timeZone && timeZone !== sentTimeZone)) {
      await register(token, timeZone);
      // Stored after a sign-out, the token would keep the next user from registering.
      if (!isSameSession()) return;
      await keyValueStore.set(SENT_TOKEN, token);
      if (timeZone) await keyValueStore.set(SENT_TIME_ZONE, timeZone);
    }
    synchronised = isSameSession();
  } catch {}
}

/**
 * Stops the notifications of whoever was signed in. Without tokens that the service still accepts, only this device
 * can do it.
 */
export async function revokePushToken(endedSession: TokenPair | null): Promise<void> {
  const inFlight = registration;
  const stored = await keyValueStore.get(SENT_TOKEN).catch(() => null);
  await forgetPushToken();
  if (!apiEnabled || !(inFlight ?? stored)) return;
  await keyValueStore.set(UNREVOKED, '1').catch(() => {});
  const revoked = endedSession
    ? Promise.resolve(inFlight ?? stored)
        .then((token) => postAfterSession(endedSession, '/push/tokens/revoke', { token }))
        .then(() => keyValueStore.remove(UNREVOKED))
        .catch(dropUnrevokedToken)
    : dropUnrevokedToken();
  await delayRegistration(revoked);
}

/** Finishes what a sign-out without a connection left undone: at the start, and whenever the app is opened again. */
export function followUnrevokedToken() {
  const finish = () => void delayRegistration(dropUnrevokedToken());
  finish();
  AppState.addEventListener('change', (state) => {
    if (state === 'active') finish();
  });
}

/** The session is over, but the device can still give up its token. */
async function dropUnrevokedToken() {
  try {
    if (!(await keyValueStore.get(UNREVOKED))) return;
    await notifications.dropToken();
    await keyValueStore.remove(UNREVOKED);
  } catch {}
}

function delayRegistration(revoking: Promise<void>): Promise<unknown> {
  revocation = Promise.race([
    revoking,
    new Promise((resolve) => setTimeout(resolve, REVOCATION_MS)),
  ]);
  return revocation;
}

/** Makes the next sign-in register this device again: the service may know it under somebody else's name. */
async function forgetPushToken(): Promise<void> {
  synchronised = false;
  notifications.setBadge(0);
  await Promise.allSettled([SENT_TOKEN, SENT_TIME_ZONE].map(keyValueStore.remove));
}

async function register(token: string, timeZone: string | undefined) {
  const request = push.register(token, 'android', timeZone);
  const mine = Promise.allSettled([request]).then(() => token);
  registration = mine;
  try {
    await request;
  } finally {
    if (registration === mine) registration = null;
  }
}

async function isPermitted(): Promise<boolean> {
  const { granted, canAsk } = await notifications.permission();
  if (granted || !canAsk) return granted;
  const answer = await notifications.askPermission();
  track('push_permission_result', { granted: answer });
  return answer;
}
