import { useEffect, useState } from 'react';
import { liveWidgets as service, type LiveWidget } from '@/api/dashboards/liveWidgets';
import type { PeriodKind } from '@/api/dashboards/period';
import {
  persistWidgetOrderWithFeedback,
  removeWidgetWithFeedback,
} from '@/dashboards/actionFeedback';
import { useT } from '@/i18n/translate';
import { createLatestRequest } from '@/lib/async/latestRequest';
import { createTaskChain } from '@/lib/async/taskChain';
import { confirmSheet } from '@/ui/feedback/confirmSheet';
import { useSceneActive } from '@/ui/motion/sceneActivity';
import { useBackKey } from '@/ui/navigation/useBackKey';
import { useTimers } from '@/ui/timing/timers';
import { notifyLiveWidgetsChanged } from '../../live/changes';
import { removeWidget } from '../../live/removeWidget';

type Inputs = {
  orgId: string | undefined;
  dashboardId: string | undefined;
  periodType: PeriodKind;
  widgets: LiveWidget[];
  mayManage: boolean;
};

export type WidgetOrdering = ReturnType<typeof useWidgetOrdering>;

/** Lets the dropped card settle before the list re-renders in its new order. */
const SAVE_DELAY_MS = 140;

// Survives logout: only a counter.
let orders = 0;

/** Reordering and removing a dashboard's widgets. */
export function useWidgetOrdering(inputs: Inputs) {
  const { orgId, dashboardId, periodType, widgets, mayManage } = inputs;
  const t = useT();
  const timers = useTimers();
  /** The dashboard being reordered; switching away ends the mode. */
  const [ordered, setOrdered] = useState<string | null>(null);
  const [dragging, setDragging] = useState(false);
  /** Saves run one at a time, in order. */
  const [enqueueSave] = useState(createTaskChain);
  /** Only the latest order's failure is reported. */
  const [commits] = useState(createLatestRequest);

  const place = `${orgId} ${dashboardId}`;
  if (ordered !== null && ordered !== place) {
    setOrdered(null);
    setDragging(false);
  }
  // Don't report a failed save after the user has switched away.
  useEffect(() => commits.drop, [place, commits]);

  const active = ordered === place;
  const sceneActive = useSceneActive();
  useBackKey(active && sceneActive, () => {
    if (!dragging) setOrdered(null);
  });

  function confirmRemoval({ title }: LiveWidget): Promise<boolean> {
    return new Promise((resolve) =>
      confirmSheet({
        title: t('dash.reorderRemoveConfirmTitle'),
        message: t('dash.reorderRemoveConfirmMessage', { title }),
        actions: [
          {
            label: t('dash.reorderRemoveConfirmAction'),
            destructive: true,
            onPress: () => resolve(true),
          },
        ],
        onCancel: () => resolve(false),
      }),
    );
  }

  /** False puts the card back. */
  async function remove({ id }: LiveWidget): Promise<boolean> {
    if (!mayManage || !orgId || !dashboardId) return false;
    commits.drop();
    const wasLast = widgets.length === 1;
    const removed = await removeWidgetWithFeedback(
      id,
      () => enqueueSave(() => removeWidget(orgId, dashboardId, id)),
      { removed: t('dash.widgetRemovedToast'), failed: t('dash.reorderRemoveError') },
    );
    if (!removed) return false;
    notifyLiveWidgetsChanged(dashboardId);
    if (wasLast) setOrdered(null);
    return true;
  }

  function commit(ids: string[]) {
    if (!mayManage || !orgId || !dashboardId) return;
    const isCurrent = commits.begin();
    orders += 1;
    const mutationId = `widget-order-${Date.now().toString(36)}-${orders}`;
    timers.later(() => {
      const change = { mutationId, periodType };
      notifyLiveWidgetsChanged(dashboardId, { kind: 'order', orderedIds: ids, ...change });
      void persistWidgetOrderWithFeedback({
        save: enqueueSave(() =>
          service.setOrder(orgId, dashboardId, { period_type: periodType, widget_ids: ids }),
        ),
        onSettled: (saved) =>
          notifyLiveWidgetsChanged(dashboardId, {
            kind: 'order-settled',
            savedIds: saved ? ids : null,
            ...change,
          }),
        isCurrent,
        failedMessage: t('dash.reorderSaveError'),
      });
    }, SAVE_DELAY_MS);
  }

  return {
    active,
    dragging,
    setDragging,
    start() {
      setOrdered(place);
      // The whole order is saved: begun with an old one, it would undo what a colleague has moved.
      if (dashboardId) notifyLiveWidgetsChanged(dashboardId);
    },
    end: () => setOrdered(null),
    confirmRemoval,
    remove,
    commit,
  };
}
