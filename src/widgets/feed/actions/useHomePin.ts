/*
 * Takes a widget through a flow that asks the service for a home-screen rendering until it is
 * ready, and then pins it. pin() fixes the dashboard, title and dates in the flow; the effect
 * sends the requests and moves the phase along. A key made from the flow decides when asking
 * starts afresh, so the phase can change without a new request. close() clears the flow, which
 * also ends the asking.
 */
import { useEffect, useState } from 'react';
import { liveWidgets as service, type LiveWidget } from '@/api/dashboards/liveWidgets';
import type { PeriodKind } from '@/api/dashboards/period';
import { widgetsQueryParams } from '@/api/dashboards/periodParams';
import {
  pinAdaptedHomescreenWidget,
  unpinHomescreenWidgetWithFeedback,
} from '@/dashboards/actionFeedback';
import { resetLastShots } from '@/dashboards/homescreen/lastShots';
import { isPinned, type HomePinPhase, type HomescreenPin } from '@/dashboards/homescreenPins';
import { useT } from '@/i18n/translate';
import { customPeriodSelection } from '@/lib/calendar/periods';
import { failure } from '@/ui/tokens/haptics';
import type { Period } from '../../periods/usePeriod';
import type { ShownDashboard } from '../features';

type HomePinFlow = { orgId: string; pin: HomescreenPin; phase: HomePinPhase; retries: number };

/** How long to wait for the service to render a home-screen widget before asking again. */
const RETRY_MS = 5_000;

/** Pins a widget to the phone's home screen, and unpins it. */
export function useHomePin(shown: ShownDashboard | null, period: Period) {
  const t = useT();
  const [flow, setFlow] = useState<HomePinFlow | null>(null);
  // Widget w gives 'w 0' at first and 'w 1' after one retry. Null while there is no flow.
  const key = flow && `${flow.pin.widgetId} ${flow.retries}`;

  useEffect(() => {
    if (!flow) return undefined;
    const { orgId, pin } = flow;
    let wanted = true;
    let timer: ReturnType<typeof setTimeout> | undefined;
    const tell = (phase: HomePinPhase) => setFlow({ ...flow, phase });

    async function ask() {
      try {
        const { adaptation_status: status } = await service.homescreenAccess({
          org_id: orgId,
          dashboard_id: pin.dashId,
          widget_id: pin.widgetId,
          period_type: pin.period,
          date_start: pin.dateStart,
          date_end: pin.dateEnd,
        });
        // The flow was closed or replaced while the request was out; writing its phase now would
        // bring it back.
        if (!wanted) return;
        // A truthy result ends the asking; otherwise the same pin is asked for again after
        // RETRY_MS.
        if (pinAdaptedHomescreenWidget(pin, status)) return tell('capturing');
        tell('processing');
        timer = setTimeout(ask, RETRY_MS);
      } catch {
        // No timer is set on this path, so after an error nothing more is asked until retry().
        if (!wanted) return;
        failure();
        tell('error');
      }
    }

    void ask();
    return () => {
      // Clearing the timer can't stop a request already sent; this flag makes its reply count for
      // nothing.
      wanted = false;
      clearTimeout(timer);
    };
    // A new phase of the same flow sends no new request.
    // oxlint-disable-next-line react/exhaustive-deps
  }, [key]);

  return {
    flow,
    close: () => setFlow(null),
    retry: () => flow && setFlow({ ...flow, phase: 'checking', retries: flow.retries + 1 }),

    /** Starts pinning, with the dashboard and period as they are now. */
    pin(widget: LiveWidget) {
      if (!shown) return;
      const pin = { ...pinOf(widget, shown), ...pinnedRange(widget, period) };
      resetLastShots(widget.id);
      setFlow({ orgId: shown.orgId, pin, phase: 'checking', retries: 0 });
    },

    unpin(widget: LiveWidget) {
      if (!shown || !isPinned(widget.id)) return;
      unpinHomescreenWidgetWithFeedback(pinOf(widget, shown), t('dash.homeUnpinnedToast'));
    },
  };
}

function pinOf({ id, title, period_type }: LiveWidget, { dashboard }: ShownDashboard) {
  return {
    widgetId: id,
    dashId: dashboard.id,
    title: `${dashboard.name} · ${title}`,
    period: period_type as PeriodKind,
  };
}

/** A widget over a range keeps its dates, or the preset from which they are recomputed every day. */
function pinnedRange(widget: LiveWidget, { isRange, rangeChoice, choice, selection }: Period) {
  if (widget.period_type !== 'custom') return {};
  // When the period isn't a range, the dates come from the drafted choice instead, and no preset
  // is kept.
  const range = isRange ? selection : customPeriodSelection(choice.draft, choice.presetId);
  const { date_start: dateStart, date_end: dateEnd } = widgetsQueryParams(range);
  // On 5 August the preset 'yesterday' gives 2026-08-04 for both dates, and is stored next to
  // them. Any other kind of choice leaves it undefined, so the pin has its dates alone.
  const preset = isRange && rangeChoice.kind === 'preset' ? rangeChoice.preset : undefined;
  return { dateStart, dateEnd, preset };
}
