/*
 * Adds a catalog item to the current dashboard and removes that copy again. Both go through one
 * single-flight runner and saveWithFeedback, and change local state only after the save succeeded.
 * `added` links the two: adding stores the id of the new widget under the item's key, and removing
 * needs that id. The live widgets are told of the change before the caller's callback runs.
 */
import { useState } from 'react';
import { track } from '@/analytics/analytics';
import { widgets } from '@/api/dashboards/widgets';
import { t } from '@/i18n/translate';
import { useSingleFlight } from '@/lib/async/useSingleFlight';
import { errorCodeOf } from '@/lib/errorCode';
import { saveWithFeedback } from '@/ui/feedback/saveFeedback';
import { notifyLiveWidgetsChanged, queueLiveWidgetInsertion } from '@/widgets/live/changes';
import { removeWidget } from '@/widgets/live/removeWidget';
import type { DashboardQuery } from '@/widgets/periods/dashboardQuery';
import { copyPeriod, type EditorCatalogItem } from './catalogRows';
import type { CatalogPlace } from './useEditorCatalog';

type Options = {
  place: CatalogPlace | null;
  query: DashboardQuery;
  onAdded: () => void;
  onRemoved: () => void;
};

/** Copies an item to the dashboard, and deletes a copy again. */
export function useCatalogActions({ place, query, onAdded, onRemoved }: Options) {
  /** The id of the copy, by item key. */
  const [added, setAdded] = useState<ReadonlyMap<string, string>>(new Map());
  const [busy, run] = useSingleFlight();

  async function addFromCatalog(item: EditorCatalogItem) {
    if (!place) return;
    // A hidden item may keep its own period here instead of the one on screen.
    const period = copyPeriod(item, query.period);
    const outcome = await saveWithFeedback(
      () =>
        widgets.copy(
          place.orgId,
          place.dashboardId,
          {
            source_dashboard_id: item.dashboardId,
            source_widget_id: item.widgetId,
            period_type: period,
          },
          item.title,
        ),
      { saved: t('editor.addedToDashboard', { name: query.dashboard }) },
    );
    // A failure is tracked with its code and ends here, so the item isn't marked as added and
    // onAdded doesn't run.
    if (!outcome.ok)
      return track('editor_template_added', { ok: false, code: errorCodeOf(outcome.error) });
    const { widget_id: widgetId, period_type } = outcome.value;
    track('editor_template_added', { ok: true });
    // React needs a new Map to notice the change, and the updater form builds on the latest
    // entries rather than those of this render.
    setAdded((old) => new Map(old).set(item.key, widgetId));
    // The period in the reply is preferred; the requested one stands in when the reply has none.
    queueLiveWidgetInsertion(place.dashboardId, { widgetId, periodType: period_type || period });
    onAdded();
  }

  async function removeFromDash(item: EditorCatalogItem) {
    // Only a copy recorded in `added` can be removed; for other items this does nothing.
    const widgetId = added.get(item.key);
    if (!place || !widgetId) return;
    const { ok } = await saveWithFeedback(
      () => removeWidget(place.orgId, place.dashboardId, widgetId),
      { saved: t('editor.removedFromDashboard') },
    );
    if (!ok) return;
    // Dropped only after the removal succeeded, so a failed one can be tried again with the same
    // id.
    setAdded((old) => new Map([...old].filter(([key]) => key !== item.key)));
    notifyLiveWidgetsChanged(place.dashboardId);
    onRemoved();
  }

  return {
    added,
    busy,
    // Both return nothing, so they can serve directly as press handlers, and they share the runner
    // behind `busy`.
    add: (item: EditorCatalogItem) => void run(() => addFromCatalog(item)),
    remove: (item: EditorCatalogItem) => void run(() => removeFromDash(item)),
  };
}
