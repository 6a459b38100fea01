import type { CatalogWidget, PluginRef } from '@/api/dashboards/liveWidgets';

/** The topics of system templates, in display order. */
export const LIBRARY_TOPICS = [
  'revenue',
  'menu',
  'finance',
  'purchases',
  'guests',
  'team',
  'operations',
  'other',
] as const;

export type LibraryTopic = (typeof LIBRARY_TOPICS)[number];

/** Widgets of the organisation's dashboards, or system templates. */
export type LibraryTab = 'org' | 'system';

export type LibraryItem = {
  key: string;
  origin: LibraryTab;
  widgetId: string;
  dashboardId: string;
  dashboardName: string;
  periodType: string | undefined;
  title: string;
  description: string;
  /** Null for a widget of the organisation. */
  topic: LibraryTopic | null;
  /** Hidden on the dashboard being edited. */
  hidden: boolean;
  thumb: { dashboardId: string; widgetId: string; versionId?: string | null } | null;
  required: PluginRef[];
  /** The required sources that the organisation has not connected. */
  missing: PluginRef[];
};

type Viewer = { targetDashboardId: string; visibleDashboardIds: ReadonlySet<string> };

/** The catalogue without the widgets of dashboards that the user can't see. */
export function toLibraryItems(catalog: readonly CatalogWidget[], viewer: Viewer): LibraryItem[] {
  return catalog
    .map((entry) => toLibraryItem(entry, viewer.targetDashboardId))
    .filter((item) => item.origin === 'system' || viewer.visibleDashboardIds.has(item.dashboardId));
}

export function isAvailable(item: LibraryItem): boolean {
  return item.missing.length === 0;
}

function toLibraryItem(entry: CatalogWidget, targetDashboardId: string): LibraryItem {
  const { widget_id: widgetId, dashboard_id: dashboardId } = entry;
  const origin = entry.origin === 'system' ? 'system' : 'org';
  const topic = LIBRARY_TOPICS.find((known) => known === entry.topic) ?? 'other';
  const required = entry.required_plugins ?? [];
  const thumb = {
    dashboardId: entry.thumbnail_dashboard_id ?? dashboardId,
    widgetId: entry.thumbnail_widget_id ?? widgetId,
    versionId: entry.thumbnail_version_id,
  };
  return {
    key: `${origin}:${dashboardId}:${widgetId}`,
    origin,
    widgetId,
    dashboardId,
    dashboardName: entry.dashboard_name,
    periodType: entry.period_type,
    title: entry.title,
    description: entry.description ?? '',
    topic: origin === 'system' ? topic : null,
    hidden: origin === 'org' && dashboardId === targetDashboardId,
    thumb: entry.thumbnail_available ? thumb : null,
    required,
    missing: required.filter(({ id }) => entry.missing_plugin_ids?.includes(id)),
  };
}
