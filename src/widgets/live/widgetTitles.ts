import type { LiveWidget } from '../../api/dashboards/liveWidgets';
import { createSessionMap } from '../../lib/state/sessionReset';

/** By dashboard and widget, of the list loaded last. */
const titles = createSessionMap<string, Map<string, string>>();

export function rememberWidgetTitles(dashboardId: string, widgets: readonly LiveWidget[]): void {
  titles.set(dashboardId, new Map(widgets.map(({ id, title }) => [id, title])));
}

/** For screens that know a widget by its id alone. */
export function widgetTitle(dashboardId: string, widgetId: string): string | undefined {
  return titles.get(dashboardId)?.get(widgetId);
}
