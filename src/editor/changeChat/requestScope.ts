import type { WidgetSurface } from '@/api/dashboards/period';
import type { RequestScope, WidgetScope } from '@/api/dashboards/widgetJobs';

/** The surface fields of a request whose scope the user did not choose. */
export function requestScope(
  previewSurface: WidgetSurface,
  scope: WidgetScope = previewSurface,
): RequestScope {
  return { preview_surface: previewSurface, scope, scope_explicit: false };
}
