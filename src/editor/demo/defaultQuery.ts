import { DEMO_POINT_NAMES } from '@/lib/demoPoints';
import { ORGS } from '@/session/demo/organisations';
import type { DashboardQuery } from '@/widgets/periods/dashboardQuery';

/** The demo dashboard that the editor opens without a query; callers add the period. */
export const DEFAULT_QUERY: Omit<DashboardQuery, 'period'> = {
  token: '2026-07-02',
  label: 'ср 2 июля',
  dashboard: DEMO_POINT_NAMES.meridian,
  org: ORGS[0]?.name ?? '',
};
