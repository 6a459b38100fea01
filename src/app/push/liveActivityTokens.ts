/*
 * Sends each live activity's push token to the service and keeps trying while that fails. The
 * platform's handler feeds `registerLiveActivityToken`, which stores one registration per activity
 * and starts `send`; a failed `send` schedules itself again. Returning to the foreground retries
 * waiting registrations at once, and a session reset drops them all.
 */
import { AppState } from 'react-native';
import { liveActivities } from '@/api/account/liveActivities';
import { errorCodeOf } from '@/lib/errorCode';
import { onSessionReset } from '@/lib/state/sessionReset';
import { installLiveActivityPushTokenHandler } from '@/platform/system/nativeWidgets';
import type { LiveActivityPushToken } from '@/platform/system/widgetsModule.types';
import { markLiveActivityRegistered } from '@/session/liveActivity';

/**
 * Indexed by the number of failed attempts: the first failure waits 3 seconds, and the sixth and
 * later ones wait 180.
 */
const PAUSES_MS = [3_000, 8_000, 20_000, 45_000, 90_000, 180_000];
const GIVE_UP_AFTER_MS = 1_800_000;
/** Codes that aren't retried. */
const FINAL_CODES = ['LIVE_ACTIVITY_ORG_FORBIDDEN', 'LIVE_ACTIVITY_JOB_CONFLICT'];

type Registration = {
  event: LiveActivityPushToken;
  since: number;
  attempt: number;
  /**
   * Set only while a retry is waiting, not while a request is under way.
   */
  retry?: ReturnType<typeof setTimeout>;
  /** The token that the service last took. */
  sent?: string;
};

const registrations = new Map<string, Registration>();
let foreground: { remove(): void } | null = null;

/** Registers live activities' push tokens with the service. */
export function installLiveActivityRegistration() {
  installLiveActivityPushTokenHandler(registerLiveActivityToken);
  // `??=` keeps a single listener however often this is called; the reset sets it to null so that
  // a later call can subscribe again.
  foreground ??= AppState.addEventListener('change', (state) => {
    if (state !== 'active') return;
    // The phone may have changed the tokens meanwhile; it reports them all again.
    installLiveActivityPushTokenHandler(registerLiveActivityToken);
    // Skips registrations that are done or in flight, which would otherwise be sent twice.
    for (const registration of registrations.values()) {
      if (registration.retry) void send(registration);
    }
  });
}

export function registerLiveActivityToken(event: LiveActivityPushToken) {
  const known = registrations.get(event.activityId);
  // The phone reports tokens again on each return to the foreground, so one the service already
  // has is ignored.
  if (known?.sent === event.pushToken) return;
  // Otherwise the old timer would still send the replaced token.
  clearTimeout(known?.retry);
  const registration: Registration = {
    event,
    since: known?.since ?? Date.now(),
    attempt: 0,
    sent: known?.sent,
  };
  registrations.set(event.activityId, registration);
  void send(registration);
}

export function resetLiveActivityRegistration() {
  for (const { retry } of registrations.values()) clearTimeout(retry);
  registrations.clear();
  foreground?.remove();
  foreground = null;
}
onSessionReset(resetLiveActivityRegistration);

async function send(registration: Registration) {
  const { activityId, pushToken, jobId, orgId, environment, kind } = registration.event;
  clearTimeout(registration.retry);
  registration.retry = undefined;
  try {
    await liveActivities.register(jobId, {
      org_id: orgId,
      activity_id: activityId,
      push_token: pushToken,
      environment,
      kind,
    });
    registration.sent = pushToken;
    markLiveActivityRegistered(jobId);
  } catch (error) {
    // The registration was replaced by a newer token or dropped by a reset while the request ran,
    // so this failure must not schedule a retry.
    if (registrations.get(activityId) !== registration) return;
    const late = Date.now() - registration.since > GIVE_UP_AFTER_MS;
    if (late || FINAL_CODES.includes(errorCodeOf(error))) {
      // Forgetting the activity stops the retries, yet a later report of its token starts afresh.
      registrations.delete(activityId);
      return;
    }
    const pause = PAUSES_MS[Math.min(registration.attempt, PAUSES_MS.length - 1)];
    registration.attempt += 1;
    registration.retry = setTimeout(() => void send(registration), pause);
  }
}
