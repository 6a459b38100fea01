import type { InviteLink } from '@/api/organisation/team';
import { seesAllDashboards } from '@/dashboards/dashboard';
import { t } from '@/i18n/translate';

export type NamedDashboard = {
  id: string;
  name: string;
  /** Only directors see it. */
  headOnly?: boolean;
};

/** What a link opens: up to two dashboards by name, more by their number. Deleted ones don't count. */
export function accessText(
  link: Pick<InviteLink, 'role' | 'dashboard_ids'>,
  dashboards: readonly NamedDashboard[],
): string {
  if (seesAllDashboards(link.role)) return t('org.inviteAllDashboards');
  const names = link.dashboard_ids.flatMap(
    (id) => dashboards.find((dashboard) => dashboard.id === id)?.name ?? [],
  );
  return names.length > 2 ? t('org.inviteDashboardsCount', { n: names.length }) : names.join(', ');
}
