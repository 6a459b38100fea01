import type { LiveWidget } from '@/api/dashboards/liveWidgets';
import { createSessionStore } from '@/lib/state/sessionReset';

type Titles = Partial<Record<string, string>>;

/** By dashboard and widget, of the list loaded last. */
const titles = createSessionStore<Partial<Record<string, Titles>>>({});

export function rememberWidgetTitles(dashboardId: string, widgets: readonly LiveWidget[]): void {
  const current = Object.fromEntries(widgets.map(({ id, title }) => [id, title]));
  titles.setIfChanged({ ...titles.get(), [dashboardId]: current });
}

/** For screens that know a widget by its id alone. */
export function useWidgetTitle(dashboardId: string, widgetId: string | null): string | undefined {
  return titles.useSelector((all) => all[dashboardId]?.[widgetId ?? '']);
}
