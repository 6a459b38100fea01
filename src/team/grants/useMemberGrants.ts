import { useState } from 'react';
import { seesAllDashboards } from '@/dashboards/dashboard';
import { mapLimited } from '@/lib/async/mapLimited';
import { useLoad } from '@/lib/async/useLoad';
import { useMountGuard } from '@/lib/async/useMountGuard';
import type { LoadStatus } from '@/lib/state/loadState';
import { sameJson } from '@/lib/state/store';
import { useCurrentOrgId } from '@/session/currentOrg';
import { useOrgMembers } from '@/session/members';
import { loadAccess, useAccessChanges, withChanges } from './accessChanges';

/** As many as a browser or Android opens connections for, with a few ready to follow. */
const REQUESTS_AT_ONCE = 8;

export type GrantMap = ReadonlyMap<string, readonly string[]>;

/** User ids by dashboard, from dashboard ids by user. */
export function invertGrants(byMember: GrantMap): GrantMap {
  const byDashboard = new Map<string, string[]>();
  for (const [userId, dashboardIds] of byMember) {
    for (const id of dashboardIds) byDashboard.set(id, [...(byDashboard.get(id) ?? []), userId]);
  }
  return byDashboard;
}

/** The grants of every member who needs any. */
export function useMemberGrants(enabled: boolean) {
  const orgId = useCurrentOrgId();
  const userIds = useOrgMembers()
    .filter(({ role }) => !seesAllDashboards(role))
    .map(({ user_id }) => user_id);
  const key = enabled && orgId ? `${orgId}:${userIds.join()}` : null;
  const isMounted = useMountGuard();
  const load = () => loadGrants(orgId ?? '', userIds, isMounted);
  const grants = useLoad(key, load, { isSame: sameJson });
  // After a failed reload the old numbers may be wrong, so they aren't shown.
  const [staleKey, setStaleKey] = useState<string | null>(null);

  const changes = useAccessChanges();
  const byMember: GrantMap = new Map(
    grants.data?.map(([userId, list]) => [userId, withChanges(list, { userId }, changes)]),
  );
  const status: LoadStatus = key === null ? 'idle' : staleKey === key ? 'error' : grants.status;
  return {
    status,
    byMember,
    byDashboard: invertGrants(byMember),
    reload: () =>
      void grants.refresh().then(
        () => setStaleKey(null),
        () => setStaleKey(key),
      ),
  };
}

function loadGrants(orgId: string, userIds: string[], isWanted: () => boolean) {
  return mapLimited(userIds, REQUESTS_AT_ONCE, async (userId) => {
    // A large team's remaining requests would hold up those of the next screen.
    if (!isWanted()) throw new Error('The screen has closed.');
    return [userId, await loadAccess(orgId, { userId })] as const;
  });
}
