import { track } from '@/analytics/analytics';
import { apiEnabled } from '@/platform/network/service';
import type { Org } from './orgs/org';
import { currentOrgId, orgs } from './orgs/orgStores';
import { loadOrgLists, refreshOrgs } from './orgs/refreshOrgs';
import { readSavedOrg, saveOrgChoice } from './orgs/savedOrg';

export const useCurrentOrgId = currentOrgId.useValue;
export const getCurrentOrgId = currentOrgId.get;

export function useCurrentOrgObject(): Org | undefined {
  return orgById(currentOrgId.useValue(), orgs.useValue());
}

export function getCurrentOrgObject(): Org | undefined {
  return orgById(currentOrgId.get(), orgs.get());
}

/** The current organisation's name. */
export const useCurrentOrg = () => useCurrentOrgObject()?.name ?? '';
export const getCurrentOrg = () => getCurrentOrgObject()?.name ?? '';

/** The organisation that was current when the client was last used, known before any reply. */
export async function readSavedCurrentOrgId(): Promise<string | null> {
  return apiEnabled ? (await readSavedOrg()).id : null;
}

export function setCurrentOrg(id: string): void {
  const changed = id !== currentOrgId.get();
  currentOrgId.set(id);
  if (!apiEnabled) return;
  void saveOrgChoice(id);
  if (changed) loadOrgLists();
}

/** The user's own choice of another organisation. */
export function switchOrg(id: string): void {
  if (id === currentOrgId.get()) return;
  track('org_switched', { org_id: id });
  setCurrentOrg(id);
}

/** Moves to the organisation that a push or a link names; false when it is none of the user's. */
export async function setCurrentOrgById(id: string): Promise<boolean> {
  if (!apiEnabled) return false;
  if (!orgById(id, orgs.get())) await refreshOrgs();
  if (!orgById(id, orgs.get())) return false;
  setCurrentOrg(id);
  return true;
}

function orgById(id: string | null, list: Org[]): Org | undefined {
  return list.find((org) => org.id === id);
}
