import { useEffect } from 'react';
import type { OrgRole } from '@/lib/roles';
import type { ScreenNavigation } from '@/lib/routes';
import { useCurrentOrgObject } from '@/session/currentOrg';
import type { Org } from '@/session/orgs/org';

/** The route's organisation while it is current and the user's role is `allowed`. Otherwise the screen leaves. */
export function useRouteOrg(
  orgId: string,
  navigation: ScreenNavigation,
  allowed?: (role: OrgRole) => boolean,
): Org | null {
  const current = useCurrentOrgObject();
  const org = current?.id === orgId && (allowed?.(current.role) ?? true) ? current : null;
  useLeaveWhen(current !== undefined && org === null, navigation);
  return org;
}

export function useLeaveWhen(mustLeave: boolean, navigation: ScreenNavigation) {
  useEffect(() => {
    if (mustLeave) navigation.goBack();
  }, [mustLeave, navigation]);
}
