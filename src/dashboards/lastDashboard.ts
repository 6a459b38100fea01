import { choiceStore } from '@/platform/storage/choiceStore';

const keyOf = (orgId: string) => `pelmora.lastDashboardId.${orgId}`;

// Survives logout: a setting of the device, and only ids.
const known = new Map<string, string | null>();

/** Remembers on this device which dashboard was chosen last. Without storage the next start opens another one. */
export function rememberLastDashboardId(orgId: string, dashboardId: string): void {
  known.set(orgId, dashboardId);
  choiceStore.set(keyOf(orgId), dashboardId).catch(() => {});
}

export async function readLastDashboardId(orgId: string): Promise<string | null> {
  const stored = await choiceStore.get(keyOf(orgId)).catch(() => null);
  // A choice made meanwhile is newer than what was read.
  const last = known.get(orgId) ?? stored;
  known.set(orgId, last);
  return last;
}

/** The same without waiting; undefined until it has been read once. */
export const knownLastDashboardId = (orgId: string) => known.get(orgId);
