import { points as service } from '../api/organisation/points';
import { COUNTRIES } from '../data/places/regions';
import type { PointForm } from '../data/points/PointFields';
import { savePointAt } from '../data/points/pointActions';
import { canManageOperationalData } from '../lib/roles';
import { sessionGuard } from '../lib/sessionReset';
import { getCurrentOrgId, getCurrentOrgObject, setCurrentOrg } from '../session/currentOrg';
import {
  createOrganization,
  getOrganizations,
  refreshOrgs,
  renameOrganization,
} from '../session/organisations';
import { editDraft, getDraft, loadLocalDraft, NO_DRAFT, saveDraft, type Draft } from './draft';

/** Goes on with an unfinished set-up in its own organisation, or starts a new one. */
export async function openDraft(): Promise<void> {
  const isSameSession = sessionGuard();
  const { active, orgId } = await loadLocalDraft();
  if (!isSameSession()) return;
  if (active && orgId === null) return editDraft({ step: 1 });
  const org = getOrganizations().find(({ id }) => id === orgId);
  if (active && org && canManageOperationalData(org.role)) return setCurrentOrg(org.id);
  const home = getCurrentOrgObject()?.country.toLowerCase();
  const country = COUNTRIES.find(({ code }) => code === home)?.code ?? NO_DRAFT.country;
  editDraft({ ...NO_DRAFT, active: true, country });
}

/** Creates the organisation, or renames the one that an earlier pass created. */
export async function submitOrganisation(): Promise<void> {
  const isSameSession = sessionGuard();
  const draft = getDraft();
  const existing = draft.orgId ?? (await createdUnnoticed(draft));
  if (!isSameSession()) return;
  if (existing) await renameOrganization(existing, draft.name);
  else saveDraft({ orgsBefore: getOrganizations().map(({ id }) => id) });
  const orgId = existing ?? (await createOrganization(draft.name, draft.country, draft.industry));
  if (!isSameSession()) return;
  setCurrentOrg(orgId);
  saveDraft({ orgId, orgsBefore: null, step: 2 });
}

/** The organisation of an earlier try whose reply was lost. */
async function createdUnnoticed({ orgsBefore, name }: Draft): Promise<string | null> {
  if (!orgsBefore) return null;
  await refreshOrgs();
  // By name too: an organisation that the user was invited to meanwhile is also new.
  const found = getOrganizations().find(
    (org) => !orgsBefore.includes(org.id) && org.role === 'admin' && org.name === name.trim(),
  );
  return found?.id ?? null;
}

/** Creates the first point, or updates it when an earlier pass or a try whose reply was lost has created it. */
export async function submitPoint(orgId: string, point: PointForm): Promise<void> {
  const isSameSession = sessionGuard();
  const [first] = await service.list(orgId);
  if (!isSameSession() || getCurrentOrgId() !== orgId) return;
  await savePointAt(
    { id: first?.id, name: point.name.trim(), currency: point.currency },
    point.place,
  );
  if (isSameSession()) saveDraft({ point, step: 3 });
}
