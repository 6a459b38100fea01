import type { PeriodParams } from '@/api/dashboards/period';
import { widgetsQueryParams } from '@/api/dashboards/periodParams';
import type { PeriodSelection } from '@/lib/calendar/periodSelection';

/** One dashboard over one period. Equal keys mean equal requests. */
export type WidgetsRequest = {
  key: string;
  orgId: string;
  dashboardId: string;
  params: PeriodParams;
};

/** Null while an input is missing. */
export function widgetsRequest(
  orgId: string | null | undefined,
  dashboardId: string | null | undefined,
  selection: PeriodSelection | null,
): WidgetsRequest | null {
  if (!orgId || !dashboardId || !selection) return null;
  const params = widgetsQueryParams(selection);
  return { key: JSON.stringify([orgId, dashboardId, params]), orgId, dashboardId, params };
}
