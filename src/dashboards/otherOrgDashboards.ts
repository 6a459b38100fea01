import { useEffect, useState } from 'react';
import { dashboards as service } from '../api/dashboards/dashboards';
import { apiEnabled } from '../platform/network/service';
import { fromApi, type Dashboard } from './dashboard';

export type OrgDashboards =
  | { status: 'loading' }
  | { status: 'ready'; items: Dashboard[] }
  | { status: 'failed' };

/** The dashboards of any of the user's organisations, current or not. */
export async function loadOrgDashboards(orgId: string): Promise<Dashboard[]> {
  return apiEnabled ? (await service.list(orgId)).map(fromApi) : [];
}

/** The same for a screen, to copy one of them. Nothing is loaded without an organisation. */
export function useOrgDashboards(orgId: string | null) {
  const [attempt, setAttempt] = useState(0);
  const [answer, setAnswer] = useState<{ request: string; state: OrgDashboards } | null>(null);
  const request = `${attempt} ${orgId}`;

  useEffect(() => {
    if (!orgId) return undefined;
    let wanted = true;
    const show = (state: OrgDashboards) => wanted && setAnswer({ request, state });
    loadOrgDashboards(orgId).then(
      (items) => show({ status: 'ready', items }),
      () => show({ status: 'failed' }),
    );
    return () => void (wanted = false);
  }, [orgId, request]);

  const state: OrgDashboards = answer?.request === request ? answer.state : { status: 'loading' };
  return { state, retry: () => setAttempt(attempt + 1) };
}
