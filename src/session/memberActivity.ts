import { AppState } from 'react-native';
import { createWindowDedupe } from '@/analytics/windowDedupe';
import { activity, type ActivityEvent } from '@/api/organisation/activity';
import { serviceDate } from '@/lib/calendar/serviceClock';
import { apiEnabled } from '@/platform/network/service';
import { getCurrentOrgId } from './currentOrg';
import { currentOrgId } from './orgs/orgStores';
import { dropEvents, queueEvent, uploadEvents } from './tracking/eventQueue';
import {
  dropViewing,
  pauseViewing,
  reportViewing,
  resumeViewing,
  viewDashboard,
} from './tracking/viewingTime';

/** Member activity tracking for the organisation's directors. Best effort: no retries, no errors shown. */

const ACTIVITY_PING_INTERVAL_MS = 60_000;
const APP_OPEN_AWAY_MS = 300_000;
const VIEW_DEDUPE_MS = 1_800_000;
const PUSH_KIND_MAX_CHARS = 40;

const nothing = () => {};
const views = createWindowDedupe(Date.now, Infinity);
// Survives logout: tracking is stopped by whoever started it.
let started = false;

/** Starts tracking; returns the stop function. */
export function startActivityTracking(): () => void {
  if (!apiEnabled || started) return nothing;
  started = true;
  let leftAt: number | null = null;

  let unreported = true;

  function reportOpening() {
    // A start knows its organisation only after the first replies.
    unreported = getCurrentOrgId() === null;
    queueForCurrentOrg({ kind: 'app_open' });
    ping();
  }

  reportOpening();
  const unfollowOrg = currentOrgId.subscribe(() => {
    if (unreported) reportOpening();
  });
  const heartbeat = setInterval(() => {
    if (AppState.currentState === 'active') ping();
  }, ACTIVITY_PING_INTERVAL_MS);
  const subscription = AppState.addEventListener('change', (state) => {
    if (state === 'active') {
      resumeViewing();
      const away = leftAt === null ? 0 : Date.now() - leftAt;
      leftAt = null;
      if (away >= APP_OPEN_AWAY_MS) reportOpening();
      else ping();
      return;
    }
    leftAt ??= Date.now();
    pauseViewing();
    if (state !== 'background') return;
    // The system may end the client at any time from here on.
    reportViewing();
    uploadEvents();
  });

  return () => {
    started = false;
    unfollowOrg();
    clearInterval(heartbeat);
    subscription.remove();
    dropEvents();
    dropViewing();
    views.clear();
  };
}

/** Call when a dashboard becomes visible, and the returned function when it is hidden. */
export function trackDashboardView(dashboardId: string, period?: string): () => void {
  trackView('dashboard_view', dashboardId, period ? { period } : undefined);
  return started ? viewDashboard(getCurrentOrgId(), dashboardId) : nothing;
}

export function trackReportView(reportId: string): void {
  trackView('report_view', reportId);
}

/** Reported at once: a push may have opened the client before anything else has started. */
export function trackPushOpen({
  orgId,
  target,
  subjectId,
  pushKind,
}: {
  orgId?: string | null;
  target: 'notification' | 'conversation' | 'dashboard';
  subjectId: string;
  pushKind: string;
}): void {
  const org = orgId || getCurrentOrgId();
  if (!apiEnabled || !org) return;
  const event: ActivityEvent = {
    kind: 'push_open',
    subject_id: subjectId,
    occurred_at: serviceDate().toISOString(),
    meta: { push_kind: pushKind.slice(0, PUSH_KIND_MAX_CHARS), target },
  };
  activity.report(org, [event]).catch(nothing);
}

/** Repeated views of the same subject are deduplicated. */
function trackView(
  kind: 'dashboard_view' | 'report_view',
  subjectId: string,
  meta?: ActivityEvent['meta'],
) {
  const orgId = getCurrentOrgId();
  if (!started || !orgId) return;
  if (!views.fresh(`${orgId}:${kind}:${subjectId}`, VIEW_DEDUPE_MS)) return;
  queueEvent(orgId, { kind, subject_id: subjectId, ...(meta && { meta }) });
}

function queueForCurrentOrg(event: Omit<ActivityEvent, 'occurred_at'>) {
  const orgId = getCurrentOrgId();
  if (orgId) queueEvent(orgId, event);
}

function ping() {
  const orgId = getCurrentOrgId();
  if (orgId) activity.ping(orgId).catch(nothing);
}
