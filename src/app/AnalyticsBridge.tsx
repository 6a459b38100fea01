/*
 * Passes the signed-in user, the current organisation and the role in it to one identity tracker,
 * which gets the analytics calls it may make.
 */
import { useEffect, useState } from 'react';
import { identify, reset, setOrg } from '@/analytics/analytics';
import { apiEnabled } from '@/platform/network/service';
import { useCurrentOrgId, useCurrentOrgObject } from '@/session/currentOrg';
import { useMe } from '@/session/me';
import { createIdentityTracker } from './analyticsIdentity';

/** Renders nothing; keeps the analytics identity in sync with the session. */
export function AnalyticsBridge() {
  // Created in the state initializer, so that later renders keep the same tracker.
  const [tracker] = useState(() => createIdentityTracker({ identify, setOrg, reset }));
  const { userId } = useMe();
  const orgId = useCurrentOrgId();
  const role = useCurrentOrgObject()?.role ?? null;
  useEffect(() => {
    if (apiEnabled) tracker.update({ userId, orgId, role });
  }, [tracker, userId, orgId, role]);
  return null;
}
