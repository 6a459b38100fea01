/*
 * Saves the chosen variant of a widget and then brings the screens that show it up to date.
 * `select` goes through a single-flight guard. Only if the save succeeded within the same session
 * is the event tracked, the render cache cleared and the change announced, with `onSelected` last.
 */
import { track } from '@/analytics/analytics';
import { widgetVersions, type WidgetVariant } from '@/api/dashboards/widgetVersions';
import { t } from '@/i18n/translate';
import { useSingleFlight } from '@/lib/async/useSingleFlight';
import { sessionGuard } from '@/lib/state/sessionReset';
import { saveWithFeedback } from '@/ui/feedback/saveFeedback';
import { notifyLiveWidgetsChanged } from '../live/changes';
import { forgetVariantRenders, variantRender } from './renderCache';
import type { VariantSubject } from './variant';

type Options = Omit<VariantSubject, 'query'> & { onSelected: () => void };

export function useVariantSelect({ orgId, dashboardId, widgetId, surface, onSelected }: Options) {
  const [selecting, run] = useSingleFlight();

  async function select({ version_id: versionId, rank, recommended }: WidgetVariant) {
    const isSameSession = sessionGuard();
    const { ok } = await saveWithFeedback(
      () => widgetVersions.selectVariant(orgId, dashboardId, widgetId, versionId),
      { saved: t('editor.variantsSelected'), placement: 'edge' },
    );
    if (!ok || !isSameSession()) return;
    track('widget_variant_selected', { widget_id: widgetId, rank, recommended });
    // Read before the widget's renders are forgotten, since that drops this one as well.
    const render = variantRender(widgetId, versionId, surface);
    forgetVariantRenders(widgetId);
    // With a cached render the listeners get the new body and its period along with the change.
    // Without one, as when newer writes pushed it out of the cache, they are told to reload.
    notifyLiveWidgetsChanged(
      dashboardId,
      render
        ? { kind: 'variant-selected', widgetId, versionId, surface, ...render }
        : { kind: 'reload' },
    );
    onSelected();
  }

  return { selecting, select: (variant: WidgetVariant) => run(() => select(variant)) };
}
