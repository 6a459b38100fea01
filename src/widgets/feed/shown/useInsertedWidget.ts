import { useEffect, useState } from 'react';
import type { PeriodKind } from '../../../api/dashboards/period';
import { createStore } from '../../../lib/store';
import { consumeLiveWidgetInsertion, queueLiveWidgetInsertion } from '../../live/changes';

/** A widget added elsewhere that should animate into the feed. */
export function useInsertedWidget(
  dashboardId: string | undefined,
  period: PeriodKind,
  onTop: boolean,
  refetch: (showLoading: boolean) => unknown,
) {
  const [appearing] = useState(() => createStore<string | null>(null));

  useEffect(() => {
    const insertion = onTop && dashboardId ? consumeLiveWidgetInsertion(dashboardId) : null;
    if (!insertion || !dashboardId) return;
    if (insertion.periodType === period) {
      appearing.set(insertion.widgetId);
      refetch(false);
    } else {
      queueLiveWidgetInsertion(dashboardId, insertion);
    }
  }, [dashboardId, period, onTop, refetch, appearing]);

  return { id: appearing.useValue(), appeared: () => appearing.set(null) };
}
