import { AppState } from 'react-native';
import { track as trackEvent } from '@/analytics/analytics';

type Inputs = {
  track: (event: string, props: Record<string, unknown>) => void;
  now?: () => number;
};

/** One dashboard load. Time spent in the background isn't counted. */
type Opening = {
  dashboardId: string;
  period: string;
  startedAt: number;
  hiddenMs: number;
  hiddenSince: number | null;
  response: { request_ms: number; widgets: number; load_id?: string } | null;
};

/** Tracks the time from requesting a dashboard to its first visible widgets. */
export function createDashboardLoadTiming({ track, now = Date.now }: Inputs) {
  let opening: Opening | null = null;
  const openingOf = (dashboardId: string) =>
    opening?.dashboardId === dashboardId ? opening : null;

  function hiddenMs({ hiddenMs: past, hiddenSince }: Opening): number {
    return past + (hiddenSince === null ? 0 : now() - hiddenSince);
  }

  function waitedMs(current: Opening): number {
    return Math.max(0, now() - current.startedAt - hiddenMs(current));
  }

  function finish(ended: Opening) {
    opening = null;
    track('dashboard_loaded', {
      dashboard_id: ended.dashboardId,
      period: ended.period,
      ...ended.response,
      shown_ms: waitedMs(ended),
      background_ms: hiddenMs(ended),
    });
  }

  return {
    start(dashboardId: string, period: string) {
      const startedAt = now();
      opening = { dashboardId, period, startedAt, hiddenMs: 0, hiddenSince: null, response: null };
    },
    responded(dashboardId: string, { loadId, widgets }: { loadId?: string; widgets: number }) {
      const current = openingOf(dashboardId);
      if (!current || current.response) return;
      current.response = {
        request_ms: waitedMs(current),
        widgets,
        ...(loadId && { load_id: loadId }),
      };
      // No widget will render to end the measurement.
      if (widgets === 0) finish(current);
    },
    shown(dashboardId: string) {
      const current = openingOf(dashboardId);
      if (current?.response) finish(current);
    },
    cancel(dashboardId: string) {
      if (openingOf(dashboardId)) opening = null;
    },
    appStateChanged(active: boolean) {
      if (!opening) return;
      if (!active) {
        opening.hiddenSince ??= now();
      } else if (opening.hiddenSince !== null) {
        opening.hiddenMs = hiddenMs(opening);
        opening.hiddenSince = null;
      }
    },
  };
}

export const dashboardLoadTiming = createDashboardLoadTiming({ track: trackEvent });

AppState.addEventListener('change', (state) =>
  dashboardLoadTiming.appStateChanged(state === 'active'),
);
