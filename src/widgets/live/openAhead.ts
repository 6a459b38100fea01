import { liveWidgets as service, type WidgetsReply } from '../../api/dashboards/liveWidgets';
import { currentSession } from '../../api/tokens';
import { isRangeDashboard, type Dashboard } from '../../dashboards/dashboard';
import { fetchDashboardsAhead } from '../../dashboards/dashboards';
import { readLastDashboardId } from '../../dashboards/lastDashboard';
import { REFERENCE_KEY } from '../../lib/periods';
import type { PeriodSelection } from '../../lib/periodSelection';
import { keyValueStore } from '../../platform/storage/keyValueStore';
import { apiEnabled } from '../../platform/network/service';
import { readSavedCurrentOrgId } from '../../session/currentOrg';
import { widgetsRequest } from './widgetsRequest';

/**
 * What the client will most likely open with, asked for while the screen that shows it is still being fetched and
 * the organisations are on their way. A wrong guess costs one request.
 */
type Ahead = {
  session: number;
  key: string;
  reply: Promise<WidgetsReply>;
  arrived: WidgetsReply | null;
};

let ahead: Ahead | null = null;

/** The dashboard seen last, which nobody need have chosen. */
const keyOf = (orgId: string) => `pelmora.openedDashboard.${orgId}`;

const TODAY: PeriodSelection = { period: 'day', dayKey: REFERENCE_KEY };
const TODAY_AS_RANGE: PeriodSelection = {
  period: 'custom',
  startKey: REFERENCE_KEY,
  endKey: REFERENCE_KEY,
};

export function rememberOpened(orgId: string, dashboard: Dashboard): void {
  const opened = `${isRangeDashboard(dashboard) ? 'range' : 'tabs'} ${dashboard.id}`;
  keyValueStore.set(keyOf(orgId), opened).catch(() => {});
}

export async function openAhead(): Promise<void> {
  const session = currentSession();
  const orgId = apiEnabled ? await readSavedCurrentOrgId() : null;
  if (!orgId) return;
  fetchDashboardsAhead(orgId);
  void readLastDashboardId(orgId);
  const opened = await keyValueStore.get(keyOf(orgId)).catch(() => null);
  const [mode, dashboardId] = opened?.split(' ') ?? [];
  const request = widgetsRequest(orgId, dashboardId, mode === 'range' ? TODAY_AS_RANGE : TODAY);
  if (!request) return;
  const reply = service.run(orgId, request.dashboardId, { ...request.params, load: 'open' });
  const asked: Ahead = { session, key: request.key, reply, arrived: null };
  ahead = asked;
  // A failure shows when the screen asks itself.
  reply.then((arrived) => (asked.arrived = arrived)).catch(() => (ahead = null));
}

/** The reply, once it is there, for a screen that is drawn for the first time. */
export function arrivedAhead(key: string | undefined): WidgetsReply | null {
  return (ahead?.key === key && ahead?.session === currentSession() && ahead?.arrived) || null;
}

/** The reply for the first load, on its way or there; every later one is to ask anew. */
export function takeAhead(key: string): Promise<WidgetsReply> | null {
  const asked = ahead;
  ahead = null;
  return asked?.key === key && asked.session === currentSession() ? asked.reply : null;
}
