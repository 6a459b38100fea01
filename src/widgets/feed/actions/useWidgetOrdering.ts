import { useEffect, useState } from 'react';
import { liveWidgets as service, type LiveWidget } from '../../../api/dashboards/liveWidgets';
import type { PeriodKind } from '../../../api/dashboards/period';
import {
  persistWidgetOrderWithFeedback,
  removeWidgetWithFeedback,
} from '../../../dashboards/actionFeedback';
import { useT } from '../../../i18n/translate';
import { createLatestRequest } from '../../../lib/latestRequest';
import { createTaskChain } from '../../../lib/taskChain';
import { confirmSheet } from '../../../ui/feedback/confirmSheet';
import { useTimers } from '../../../ui/timing/timers';
import { notifyLiveWidgetsChanged } from '../../live/changes';

type Inputs = {
  orgId: string | undefined;
  dashboardId: string | undefined;
  periodType: PeriodKind;
  widgets: LiveWidget[];
  mayManage: boolean;
};

export type WidgetOrdering = ReturnType<typeof useWidgetOrdering>;

/** The dropped card comes to rest before the list is drawn in its new order. */
const SAVE_DELAY_MS = 140;

let orders = 0;

/** Putting the widgets of a dashboard in order, and taking some away on the way. */
export function useWidgetOrdering(inputs: Inputs) {
  const { orgId, dashboardId, periodType, widgets, mayManage } = inputs;
  const t = useT();
  const timers = useTimers();
  /** The dashboard whose widgets are being put in order; leaving it ends that. */
  const [ordered, setOrdered] = useState<string | null>(null);
  const [dragging, setDragging] = useState(false);
  /** The service gets one change at a time, in the order in which they were made. */
  const [saveInTurn] = useState(createTaskChain);
  /** Only the newest order is worth a word when it can't be saved. */
  const [commits] = useState(createLatestRequest);

  const place = `${orgId} ${dashboardId}`;
  if (ordered !== null && ordered !== place) {
    setOrdered(null);
    setDragging(false);
  }
  // Elsewhere nobody is to hear of an order that could not be saved here.
  useEffect(() => commits.drop, [place, commits]);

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
      () => saveInTurn(() => service.remove(orgId, dashboardId, id)),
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
      const told = { mutationId, periodType };
      notifyLiveWidgetsChanged(dashboardId, { kind: 'order', orderedIds: ids, ...told });
      void persistWidgetOrderWithFeedback({
        save: saveInTurn(() =>
          service.setOrder(orgId, dashboardId, { period_type: periodType, widget_ids: ids }),
        ),
        onSettled: () => notifyLiveWidgetsChanged(dashboardId, { kind: 'order-settled', ...told }),
        isCurrent,
        failedMessage: t('dash.reorderSaveError'),
      });
    }, SAVE_DELAY_MS);
  }

  return {
    active: ordered === place,
    dragging,
    setDragging,
    start: () => setOrdered(place),
    end: () => setOrdered(null),
    confirmRemoval,
    remove,
    commit,
  };
}
