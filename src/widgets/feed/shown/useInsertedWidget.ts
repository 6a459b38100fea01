/*
 * Takes queued insertions for the shown dashboard and exposes the id of the widget to animate,
 * until appeared clears it. Only an insertion of the current period type is used, together with a
 * silent refetch; others wait in the queue.
 */
import { useEffect, useState } from 'react';
import { createStore } from '@/lib/state/store';
import {
  consumeLiveWidgetInsertion,
  queueLiveWidgetInsertion,
  type LiveWidgetInsertion,
} from '../../live/changes';
import type { Period } from '../../periods/usePeriod';

/** A widget added elsewhere that should animate into the feed. */
export function useInsertedWidget(
  dashboardId: string | undefined,
  { selection: { period }, isRange, change }: Period,
  onTop: boolean,
  refetch: (showLoading: boolean) => unknown,
) {
  // The initialiser makes one store per mounted hook, so its identity is stable among the effect's
  // dependencies.
  const [appearing] = useState(() => createStore<string | null>(null));

  useEffect(() => {
    const insertion = onTop && dashboardId ? consumeLiveWidgetInsertion(dashboardId) : null;
    if (!insertion || !dashboardId) return;
    if (insertion.periodType === period) {
      appearing.set(insertion.widgetId);
      refetch(false);
    } else {
      // Consuming took it out of the queue, so it has to go back. A weekly widget met on the day
      // tab, for instance, appears when period becomes week and the effect runs again.
      queueLiveWidgetInsertion(dashboardId, insertion);
    }
  }, [dashboardId, period, onTop, refetch, appearing]);

  /** Shows a widget added from this screen, on the tab of its own period type. */
  function show(insertion: LiveWidgetInsertion) {
    const { widgetId, periodType: tab } = insertion;
    if (tab === period) {
      appearing.set(widgetId);
      refetch(false);
    } else if (dashboardId) {
      queueLiveWidgetInsertion(dashboardId, insertion);
      // The changed period makes the effect above consume what was just queued. A selected range
      // is left alone, and the widget waits.
      if (!isRange && (tab === 'day' || tab === 'week' || tab === 'month')) change({ tab });
    }
  }

  return { id: appearing.useValue(), show, appeared: () => appearing.set(null) };
}
