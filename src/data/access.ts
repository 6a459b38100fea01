import { useEffect } from 'react';
import { canManageOperationalData } from '../lib/roles';
import type { ScreenNavigation } from '../lib/routes';
import { useCurrentOrgObject } from '../session/currentOrg';
import type { Org } from '../session/orgs/org';
import { usePoints, usePointsLoadState } from '../session/points';

/** The route's organisation while it is current and the user may manage its data. Otherwise the screen leaves. */
export function useManagedOrg(orgId: string, navigation: ScreenNavigation): Org | null {
  const current = useCurrentOrgObject();
  const org = current?.id === orgId && canManageOperationalData(current.role) ? current : null;
  useLeaveWhen(current !== undefined && org === null, navigation);
  return org;
}

/** Like `useManagedOrg`, and also leaves when the point is gone. */
export function useManagedPoint(
  { orgId, pointId }: { orgId: string; pointId: string },
  navigation: ScreenNavigation,
) {
  const org = useManagedOrg(orgId, navigation);
  const point = usePoints().find(({ id }) => id === pointId);
  const { status } = usePointsLoadState();
  useLeaveWhen(org !== null && status === 'ready' && !point, navigation);
  return { org, point };
}

function useLeaveWhen(mustLeave: boolean, navigation: ScreenNavigation) {
  useEffect(() => {
    if (mustLeave) navigation.goBack();
  }, [mustLeave, navigation]);
}
