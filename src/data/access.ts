import { canManageOperationalData } from '@/lib/roles';
import type { ScreenNavigation } from '@/lib/routes';
import type { Org } from '@/session/orgs/org';
import { usePoints, usePointsLoadState } from '@/session/points';
import { useLeaveWhen, useRouteOrg } from '@/ui/navigation/routeOrg';

/** The route's organisation while it is current and the user may manage its data. Otherwise the screen leaves. */
export function useManagedOrg(orgId: string, navigation: ScreenNavigation): Org | null {
  return useRouteOrg(orgId, navigation, canManageOperationalData);
}

/** Like `useManagedOrg`, and also leaves when the point is gone. */
export function useManagedPoint(
  { orgId, pointId }: { orgId: string; pointId?: string },
  navigation: ScreenNavigation,
) {
  const org = useManagedOrg(orgId, navigation);
  const point = usePoints().find(({ id }) => id === pointId);
  const { status } = usePointsLoadState();
  const isGone = pointId !== undefined && status === 'ready' && !point;
  useLeaveWhen(org !== null && isGone, navigation);
  return { org, point };
}
