import { orgs as service } from '@/api/organisation/orgs';
import { createLatestRequest } from '@/lib/async/latestRequest';
import { createSessionStore, onSessionReset, sessionGuard } from '@/lib/state/sessionReset';
import { apiEnabled } from '@/platform/network/service';
import { refreshOrgMembers } from '../members';
import { refreshPoints } from '../points';
import type { Org } from './org';
import { currentOrgId, orgFromRecord, orgs } from './orgStores';
import { readSavedOrg, saveOrgChoice, type SavedOrg } from './savedOrg';

/** Whether the latest request for the organisations has settled. */
export const orgsHydrated = createSessionStore(!apiEnabled);

const requests = createLatestRequest();
onSessionReset(requests.drop);

let newest = Promise.resolve();

/**
 * Fetches the user's organisations and makes one of them current. A call that a newer one supersedes has that
 * one's outcome, so no caller goes on with a list that is yet to arrive.
 */
export function refreshOrgs(): Promise<void> {
  if (!apiEnabled) return Promise.resolve();
  const isSameSession = sessionGuard();
  const isSuperseded = () => newest !== mine && isSameSession();
  const mine: Promise<void> = loadOrgs().then(
    () => (isSuperseded() ? newest : undefined),
    (error: unknown) => (isSuperseded() ? newest : Promise.reject(error)),
  );
  newest = mine;
  return mine;
}

async function loadOrgs(): Promise<void> {
  const isLatest = requests.begin();
  const held = orgs.get();
  try {
    const [records, saved] = await Promise.all([service.list(), readSavedOrg()]);
    if (!isLatest()) return;
    // Asked for before somebody renamed one, the reply would bring the old name back.
    if (held !== orgs.get()) return await loadOrgs();
    const list = records.map(orgFromRecord);
    const id = chooseOrg(list, currentOrgId.get(), saved);
    orgs.setIfChanged(list);
    currentOrgId.set(id);
    if (!id) return;
    loadOrgLists();
    if (id !== saved.id || saved.legacyName !== null) await saveOrgChoice(id);
  } finally {
    if (isLatest()) orgsHydrated.set(true);
  }
}

export function loadOrgLists(): void {
  refreshPoints().catch(() => {});
  refreshOrgMembers().catch(() => {});
}

/** The organisation to make current; null when the user has to choose. */
function chooseOrg(
  list: Org[],
  currentId: string | null,
  { id: savedId, legacyName }: SavedOrg,
): string | null {
  const known = [currentId, savedId].find((id) => list.some((org) => org.id === id));
  if (known) return known;
  const namesakes = list.filter((org) => org.name === legacyName);
  if (namesakes.length > 1) return null;
  return (namesakes[0] ?? list[0])?.id ?? null;
}
