/*
 * Creates, changes and leaves organisations, keeping the shared list and the current id in step
 * with the service. The service is asked first and the stores follow, so a refused change throws
 * before anything local is touched. Creating and leaving also fetch the list anew, but a failure
 * of that reload is swallowed and the stores are corrected by hand. Session guards are taken
 * before the first await, so that a late reply doesn't reach the next user's stores.
 */
import { track } from '@/analytics/analytics';
import { orgs as service } from '@/api/organisation/orgs';
import { sessionGuard } from '@/lib/state/sessionReset';
import { apiEnabled } from '@/platform/network/service';
import { setCurrentOrg } from './currentOrg';
import { requestOrglessOnboarding } from './intents/onboardingIntents';
import type { Org } from './orgs/org';
import { currentOrgId, orgFromRecord, orgs } from './orgs/orgStores';
import { orgsHydrated, refreshOrgs } from './orgs/refreshOrgs';
import { pictureReplaced } from './replacedPictures';

export type { Org };
export { refreshOrgs };

export const useOrgs = orgs.useValue;
export const getOrganizations = orgs.get;
export const useOrgsHydrated = orgsHydrated.useValue;
export const getOrgsHydrated = orgsHydrated.get;

/** Creates an organisation and gives its id. It becomes current, unless a push or link has switched meanwhile. */
export async function createOrganization(
  name: string,
  country: string,
  industry: string | null = null,
): Promise<string> {
  const isSameSession = sessionGuard();
  const startedIn = currentOrgId.get();
  const created = await service.create(
    { name: name.trim(), country, industry },
    getOrganizations(),
  );
  // The organisation exists by now, so a failed reload must not look like a failed creation. The
  // session is checked again below because it may end during this wait.
  if (isSameSession()) await refreshOrgs().catch(() => {});
  if (isSameSession()) {
    // Adds it only when the reload failed or its list lacks it, which avoids a duplicate.
    if (!hasOrg(created.id)) orgs.set([...orgs.get(), orgFromRecord(created)]);
    // Starting from null, the reload may itself have picked an organisation; the new one still
    // wins. Starting from a, a switch to b meanwhile is respected.
    if (startedIn === null || currentOrgId.get() === startedIn) setCurrentOrg(created.id);
  }
  return created.id;
}

export async function renameOrganization(id: string, typed: string): Promise<void> {
  const name = typed.trim();
  const org = orgs.get().find((held) => held.id === id);
  if (!org || name === '' || name === org.name) return;
  if (apiEnabled) await service.rename(id, name);
  changeOrg(id, { name });
}

export async function saveOrgAbout(id: string, typed: string): Promise<void> {
  const about = typed.trim();
  const org = orgs.get().find((held) => held.id === id);
  // A missing description compares as blank, so typing only spaces sends nothing.
  if (!org || about === (org.about ?? '')) return;
  if (apiEnabled) await service.updateAbout(id, about);
  // The service gets the blank text, while the store holds null for no description.
  changeOrg(id, { about: about || null });
}

export async function saveOrgLogo(id: string, fileUri: string): Promise<void> {
  const logoUrl = apiEnabled ? (await service.uploadLogo(id, fileUri)).logo_url : fileUri;
  // Checked after the upload, since the organisation may have gone from the list meanwhile.
  if (hasOrg(id)) pictureReplaced(logoUrl);
  changeOrg(id, { logoUrl: logoUrl ?? null });
}

export async function removeOrgLogo(id: string): Promise<void> {
  if (apiEnabled) await service.deleteLogo(id);
  changeOrg(id, { logoUrl: null });
}

/** Leaves the current organisation and goes on with another one, if there is any. */
export async function leaveOrg(): Promise<void> {
  const id = currentOrgId.get();
  if (!apiEnabled || !id) return;
  const isSameSession = sessionGuard();
  await service.leave(id);
  track('org_left');
  if (isSameSession()) await refreshOrgs().catch(() => {});
  if (!isSameSession()) return;
  // Still listed means that the reload failed or returned a list that includes it.
  if (hasOrg(id)) forgetOrg(id);
  if (orgs.get().length === 0) requestOrglessOnboarding();
}

/** Drops an organisation that the user has left although the new list did not arrive. */
function forgetOrg(id: string) {
  const others = orgs.get().filter((org) => org.id !== id);
  orgs.set(others);
  // If another organisation has become current meanwhile, that choice stays.
  if (currentOrgId.get() !== id) return;
  if (others[0]) setCurrentOrg(others[0].id);
  else currentOrgId.set(null);
}

function hasOrg(id: string): boolean {
  return orgs.get().some((org) => org.id === id);
}

/** An organisation that is gone by now stays gone. */
function changeOrg(id: string, changed: Partial<Org>) {
  orgs.set(orgs.get().map((org) => (org.id === id ? { ...org, ...changed } : org)));
}
