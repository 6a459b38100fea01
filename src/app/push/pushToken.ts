import { track } from '../../analytics/analytics';
import { push } from '../../api/account/push';
import { postAfterSession } from '../../api/lastRequest';
import type { TokenPair } from '../../api/tokens';
import { t } from '../../i18n/translate';
import { sessionGuard } from '../../lib/state/sessionReset';
import { deviceTimeZone } from '../../platform/system/deviceLocale';
import { keyValueStore } from '../../platform/storage/keyValueStore';
import { notifications } from '../../platform/system/notifications';
import { apiEnabled } from '../../platform/network/service';
import { isVisibleAgentDialogPush } from '../../session/intents/agentIntents';

const SENT_TOKEN = 'pelmora.push.sentToken';
const SENT_TIME_ZONE = 'pelmora.push.sentTimeZone';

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

/** Stops the notifications of whoever has just signed out. */
export async function revokePushToken(endedSession: TokenPair): Promise<void> {
  const inFlight = registration;
  const stored = await keyValueStore.get(SENT_TOKEN).catch(() => null);
  await forgetPushToken();
  if (!apiEnabled || !(inFlight ?? stored)) return;
  const sent = Promise.resolve(inFlight ?? stored)
    .then((token) => postAfterSession(endedSession, '/push/tokens/revoke', { token }))
    .catch(() => {});
  revocation = Promise.race([sent, new Promise((resolve) => setTimeout(resolve, REVOCATION_MS))]);
  await revocation;
}

/** Makes the next sign-in register this device again: the service may know it under somebody else's name. */
export async function forgetPushToken(): Promise<void> {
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
