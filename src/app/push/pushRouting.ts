import { track } from '@/analytics/analytics';
import { createLatestRequest } from '@/lib/async/latestRequest';
import { isRecord } from '@/lib/isRecord';
import { onSessionReset } from '@/lib/state/sessionReset';
import { notifications } from '@/platform/system/notifications';
import type { PushTap } from '@/platform/system/notifications.types';
import { getCurrentOrgId, setCurrentOrg } from '@/session/currentOrg';
import { requestAgentThread } from '@/session/intents/agentIntents';
import { openConversation } from '@/session/intents/chatIntents';
import {
  requestOpenDashboard,
  requestOpenDashboardEditor,
} from '@/session/intents/dashboardIntents';
import { requestOpenNotifications } from '@/session/intents/notificationIntents';
import { requestOpenReportPreview } from '@/session/intents/pulseIntents';
import { trackPushOpen } from '@/session/memberActivity';
import { getOrganizations, refreshOrgs } from '@/session/organisations';
import { returnHome } from '../navigation/returnHome';
import { organisationOf, pushOpenTarget, pushTarget, type PushTarget } from './pushTarget';

/** A thread or the pass opens over whatever is on screen; a notification's target is known only later. */
const SHOWN_IN_A_TAB: PushTarget['opens'][] = ['dashboard', 'dashboardEditor', 'conversation'];

const routings = createLatestRequest();
let ready = false;
let enabled = true;
let installed = false;
let held: PushTap | null = null;
let lastHandled: string | null = null;

/** Listens for notification taps, and holds them until `ready`. */
export function installPushRouting({ ready: isReady = true } = {}) {
  ready = isReady;
  enabled = true;
  if (!installed) {
    installed = true;
    notifications.onTapped(handleTap);
    void takeLaunchTap();
  }
  if (!ready || !held) return;
  const tap = held;
  held = null;
  handleTap(tap);
}

/** Drops a pending tap of the user who signed out. */
export function resetPushRoutingSessionState() {
  ready = false;
  enabled = false;
  held = null;
  routings.drop();
}
onSessionReset(resetPushRoutingSessionState);

async function takeLaunchTap() {
  const isSameSession = routings.begin();
  const tap = await notifications.launchTap().catch(() => null);
  if (tap && isSameSession()) handleTap(tap);
}

function handleTap(tap: PushTap) {
  if (!enabled) return;
  if (!ready) {
    held = tap;
    return;
  }
  // The system reports the tap that started the client twice.
  if (tap.identifier === lastHandled) return;
  lastHandled = tap.identifier;
  reportOpening(tap.data);
  void routePushData(tap.data);
}

/** Opens what a notification is about, in its own organisation; a newer tap wins. */
export async function routePushData(data: unknown): Promise<void> {
  const isLatest = routings.begin();
  const target = isRecord(data) ? pushTarget(data) : null;
  if (!isRecord(data) || !target) return;
  const orgId = organisationOf(data, target);
  if (orgId && orgId !== getCurrentOrgId()) {
    if (!isMember(orgId)) await refreshOrgs().catch(() => {});
    if (!isLatest() || !isMember(orgId)) return;
    setCurrentOrg(orgId);
  }
  if (SHOWN_IN_A_TAB.includes(target.opens)) returnHome(() => open(target));
  else open(target);
}

function isMember(orgId: string): boolean {
  return getOrganizations().some(({ id }) => id === orgId);
}

function open(target: PushTarget) {
  switch (target.opens) {
    case 'dashboard':
      return requestOpenDashboard(target.id);
    case 'dashboardEditor':
      return requestOpenDashboardEditor(target.id);
    case 'conversation':
      return openConversation(target.id);
    case 'agentThread':
      return void requestAgentThread(target.thread);
    case 'reportPreview':
      return requestOpenReportPreview(target.intent);
    case 'notification':
      return requestOpenNotifications(target.intent);
  }
}

function reportOpening(data: unknown) {
  const payload = isRecord(data) ? data : {};
  const kind = typeof payload.kind === 'string' ? payload.kind : 'unknown';
  const opened = pushOpenTarget(payload);
  track('push_opened', { kind, ...(opened && { [`${opened.target}_id`]: opened.id }) });
  if (!opened) return;
  const orgId = typeof payload.org_id === 'string' ? payload.org_id : null;
  trackPushOpen({ orgId, target: opened.target, subjectId: opened.id, pushKind: kind });
}
