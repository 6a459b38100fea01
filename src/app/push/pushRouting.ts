import { track } from '@/analytics/analytics';
import { isRecord } from '@/lib/isRecord';
import { notifications } from '@/platform/system/notifications';
import type { PushTap } from '@/platform/system/notifications.types';
import { trackPushOpen } from '@/session/memberActivity';
import { openDestination } from '../destinations/openDestination';
import { pushDestination, pushOpenTarget } from './pushDestination';

// Survives logout: the system may still report an earlier tap again.
let lastHandled: string | null = null;

/** Opens what notifications are about when they are tapped, the one that started the client included. */
export function followPushTaps() {
  notifications.onTapped(handleTap);
  notifications.launchTap().then(
    (tap) => tap && handleTap(tap),
    () => {},
  );
}

function handleTap({ identifier, data }: PushTap) {
  // The system reports the tap that started the client twice.
  if (identifier === lastHandled) return;
  lastHandled = identifier;
  void routePushData(data);
}

/** Opens what a notification is about, in its own organisation. */
export async function routePushData(data: unknown): Promise<void> {
  const payload = isRecord(data) ? data : {};
  const destination = pushDestination(payload);
  if (destination) await openDestination(destination, () => reportOpening(payload));
  else reportOpening(payload);
}

function reportOpening(payload: Record<string, unknown>) {
  const kind = typeof payload.kind === 'string' ? payload.kind : 'unknown';
  const opened = pushOpenTarget(payload);
  track('push_opened', { kind, ...(opened && { [`${opened.target}_id`]: opened.id }) });
  if (!opened) return;
  const orgId = typeof payload.org_id === 'string' ? payload.org_id : null;
  trackPushOpen({ orgId, target: opened.target, subjectId: opened.id, pushKind: kind });
}
