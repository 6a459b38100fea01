import { keyValueStore } from '../platform/keyValueStore';

const keyOf = (orgId: string) => `pelmora.lastDashboardId.${orgId}`;

/** Remembers on this device which dashboard was open last. Without storage the next start opens another one. */
export function rememberLastDashboardId(orgId: string, dashboardId: string): void {
  keyValueStore.set(keyOf(orgId), dashboardId).catch(() => {});
}

export function readLastDashboardId(orgId: string): Promise<string | null> {
  return keyValueStore.get(keyOf(orgId)).catch(() => null);
}
