import { AppState } from 'react-native';
import { track } from '@/analytics/analytics';
import { queueEvent } from './eventQueue';

const DWELL_MIN_SECONDS = 3;
const DWELL_END_DELAY_MS = 15_000;

/** A dashboard and its unreported viewing time. */
type Viewing = {
  /** Kept with the dashboard: by the time it is reported, another organisation may be current. */
  orgId: string | null;
  dashboardId: string;
  onScreen: boolean;
  /** When the current stretch began; null while paused. */
  since: number | null;
  seconds: number;
  endTimer?: ReturnType<typeof setTimeout>;
};

// Survives logout: `startActivityTracking` drops it when it stops.
let viewing: Viewing | null = null;

/** Measures a dashboard's viewing time until the returned function is called. */
export function viewDashboard(orgId: string | null, dashboardId: string): () => void {
  if (viewing?.dashboardId !== dashboardId || viewing.orgId !== orgId) {
    endViewing();
    viewing = { orgId, dashboardId, onScreen: true, since: null, seconds: 0 };
  }
  const mine = viewing;
  // Coming back soon goes on with the same measurement.
  clearTimeout(mine.endTimer);
  mine.onScreen = true;
  if (AppState.currentState === 'active') resumeViewing();
  return () => {
    if (viewing !== mine) return;
    mine.onScreen = false;
    pauseViewing();
    clearTimeout(mine.endTimer);
    mine.endTimer = setTimeout(endViewing, DWELL_END_DELAY_MS);
  };
}

export function resumeViewing(): void {
  if (viewing?.onScreen) viewing.since ??= performance.now();
}

export function pauseViewing(): void {
  if (!viewing || viewing.since === null) return;
  viewing.seconds += (performance.now() - viewing.since) / 1_000;
  viewing.since = null;
}

/** Reports the time so far; a very short one is kept until it has added up. */
export function reportViewing(): void {
  pauseViewing();
  if (!viewing) return;
  const { orgId, dashboardId } = viewing;
  const seconds = Math.round(viewing.seconds);
  if (seconds < DWELL_MIN_SECONDS) return;
  viewing.seconds = 0;
  if (orgId) {
    queueEvent(orgId, { kind: 'dashboard_view', subject_id: dashboardId, meta: { seconds } });
  }
  track('dashboard_dwell', { dashboard_id: dashboardId, seconds });
}

export function dropViewing(): void {
  clearTimeout(viewing?.endTimer);
  viewing = null;
}

function endViewing() {
  reportViewing();
  dropViewing();
}
