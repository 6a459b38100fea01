import type { Dashboard } from '@/dashboards/dashboard';
import { DashboardTile } from '@/looks/DashboardTile';
import { tileLook } from '@/looks/look';

/** A file of its own, so that only the support team's header loads the icon catalogue. */
export default function HeaderTile({ dashboard }: { dashboard: Dashboard }) {
  return <DashboardTile look={tileLook(dashboard)} size={30} radius={10} inner={20} />;
}
