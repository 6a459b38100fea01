import type { PeriodParams, WidgetSurface } from '@/api/dashboards/period';
import type { WidgetVariant } from '@/api/dashboards/widgetVersions';

/** The widget whose variants are shown, and the layout and period they are rendered for. */
export type VariantSubject = {
  orgId: string;
  dashboardId: string;
  widgetId: string;
  surface: WidgetSurface;
  query: PeriodParams;
};

/** While a choice is pending nothing is on the dashboard yet, so the current variant can be chosen too. */
export function canChoose(variant: WidgetVariant, pending: boolean): boolean {
  return pending || !variant.is_current;
}

export function variantMark({ recommended, is_current }: WidgetVariant, pending: boolean) {
  if (pending) return recommended ? 'director' : null;
  if (is_current) return 'current';
  return recommended ? 'recommended' : null;
}
