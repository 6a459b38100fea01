import { useEffect, useState } from 'react';
import { track } from '@/analytics/analytics';
import { liveWidgets } from '@/api/dashboards/liveWidgets';
import type { PeriodKind } from '@/api/dashboards/period';
import { t } from '@/i18n/translate';
import { useMountGuard } from '@/lib/async/useMountGuard';
import { useSingleFlight } from '@/lib/async/useSingleFlight';
import { errorCodeOf } from '@/lib/errorCode';
import { saveWithFeedback } from '@/ui/feedback/saveFeedback';
import type { LiveWidgetInsertion } from '../live/changes';
import { onWidgetRemoved, removeWidget } from '../live/removeWidget';
import type { LibraryEditor } from './libraryEditor';
import type { LibraryItem } from './libraryItem';

type Options = {
  editor: LibraryEditor;
  orgId: string;
  dashboardId: string;
  dashboardName: string;
  period: PeriodKind;
  onAdded: (widget: LiveWidgetInsertion) => void;
  onRemoved: () => void;
};

/** Adds library items to the dashboard, and remembers them so that they can be taken back. */
export function useLibraryActions(options: Options) {
  const { editor, orgId, dashboardId, dashboardName, period } = options;
  /** The id of the widget that was added for each item key. */
  const [added, setAdded] = useState<ReadonlyMap<string, string>>(new Map());
  const [busy, run] = useSingleFlight();
  const isMounted = useMountGuard();

  // The feed and the editor's dock remove widgets too.
  useEffect(
    () =>
      onWidgetRemoved((widgetId) => {
        setAdded((old) => new Map([...old].filter(([, id]) => id !== widgetId)));
        if (editor.ui.get().added?.widgetId === widgetId) editor.setAdded(null);
      }),
    [editor],
  );

  async function add(item: LibraryItem) {
    const periodType = period === 'custom' ? period : (item.periodType ?? period);
    const outcome = await saveWithFeedback(
      () =>
        liveWidgets.copy(
          orgId,
          dashboardId,
          {
            source_dashboard_id: item.dashboardId,
            source_widget_id: item.widgetId,
            period_type: periodType,
          },
          item.title,
        ),
      { saved: t('editor.addedToDashboard', { name: dashboardName }) },
    );
    track(
      'editor_template_added',
      outcome.ok ? { ok: true } : { ok: false, code: errorCodeOf(outcome.error) },
    );
    // The editor may be on another dashboard by now.
    if (!outcome.ok || !isMounted()) return;
    const widgetId = outcome.value.widget_id;
    setAdded((old) => new Map(old).set(item.key, widgetId));
    editor.setAdded({ widgetId, title: item.title });
    options.onAdded({ widgetId, periodType: outcome.value.period_type || periodType });
  }

  async function remove(item: LibraryItem) {
    const widgetId = added.get(item.key);
    if (!widgetId) return;
    const { ok } = await saveWithFeedback(() => removeWidget(orgId, dashboardId, widgetId), {
      saved: t('editor.removedFromDashboard'),
    });
    if (ok && isMounted()) options.onRemoved();
  }

  return {
    added,
    busy,
    add: (item: LibraryItem) => void run(() => add(item)),
    remove: (item: LibraryItem) => void run(() => remove(item)),
  };
}
