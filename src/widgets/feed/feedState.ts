import type { PeriodKind } from '@/api/dashboards/period';
import type { TextKey } from '@/i18n/dictionary';
import type { LoadState } from '@/lib/state/loadState';

type Loading = {
  /** Whether the organisations have been loaded once. */
  orgsHydrated: boolean;
  orgId: string | null;
  dashboardsLoading: boolean;
  /** The organisation whose dashboards last finished loading, successfully or not. */
  settledDashboardOrgId: string | null;
  widgetsLoading: boolean;
};

/** Whether it is too early to say what the feed shows. */
export function isDashboardFeedLoading(loading: Loading): boolean {
  const { orgsHydrated, orgId, dashboardsLoading, settledDashboardOrgId } = loading;
  if (!orgsHydrated) return true;
  if (orgId !== null && (dashboardsLoading || settledDashboardOrgId !== orgId)) return true;
  return loading.widgetsLoading;
}

export function isDashboardCatalogError({
  orgId,
  loadState,
}: {
  orgId: string | null;
  loadState: LoadState;
}): boolean {
  return orgId !== null && loadState.orgId === orgId && loadState.status === 'error';
}

type PeriodTab = { value: PeriodKind; label: TextKey };

/** A custom range replaces the month tab while it is selected. */
export function dashboardPeriodTabs(current: PeriodKind): PeriodTab[] {
  return [
    { value: 'day', label: 'period.day' },
    { value: 'week', label: 'period.week' },
    current === 'custom'
      ? { value: 'custom', label: 'period.custom' }
      : { value: 'month', label: 'period.month' },
  ];
}
