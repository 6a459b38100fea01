import { track } from '../analytics/analytics';
import { points as service } from '../api/organisation/points';
import { COUNTRIES } from '../data/places/regions';
import type { PointForm } from '../data/points/PointFields';
import { savePointAt } from '../data/points/pointActions';
import { canManageOperationalData } from '../lib/roles';
import { sessionGuard } from '../lib/state/sessionReset';
import { getCurrentOrgObject, setCurrentOrg } from '../session/currentOrg';
import {
  createOrganization,
  getOrganizations,
  refreshOrgs,
  renameOrganization,
} from '../session/organisations';
import { orgGuard } from '../session/orgGuard';
import { getPoints } from '../session/points';
import { createdBy, nextAttempt } from './attempt';
import { editDraft, getDraft, loadLocalDraft, NO_DRAFT, saveDraft } from './draft';

/** Goes on with an unfinished set-up in its own organisation, or starts a new one. */
export async function openDraft(): Promise<void> {
  const isSameSession = sessionGuard();
  await loadLocalDraft();
  if (!isSameSession()) return;
  adoptCreatedOrg();
  const { active, orgId } = getDraft();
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
  const { name, country, industry, orgAttempt } = getDraft();
  if (orgAttempt) {
    await refreshOrgs();
    if (!isSameSession()) return;
    adoptCreatedOrg();
  }
  const draft = getDraft();
  // It exists with earlier choices that can't be changed: stay, so that the user sees them.
  if (draft.country !== country || draft.industry !== industry) return;
  if (draft.orgId) await renameOrganization(draft.orgId, name);
  else saveDraft({ orgAttempt: nextAttempt(orgAttempt, getOrganizations(), name) });
  const orgId = draft.orgId ?? (await createOrganization(name, country, industry));
  if (!isSameSession()) return;
  if (!draft.orgId) track('org_created', { org_id: orgId });
  saveDraft({ orgId, orgAttempt: null, step: 2 });
}

/** Takes over the organisation of an earlier try whose reply was lost, if there is one. */
function adoptCreatedOrg() {
  const draft = getDraft();
  const own = getOrganizations().filter(({ role }) => role === 'admin');
  const org = createdBy(draft.orgAttempt, own);
  if (!org) return;
  track('org_created', { org_id: org.id });
  setCurrentOrg(org.id);
  saveDraft({
    orgId: org.id,
    orgAttempt: null,
    country: org.country.toLowerCase() || draft.country,
    industry: org.industry ?? draft.industry,
  });
}

/** Creates the point, or updates the one that this set-up has created; never anybody else's. */
export async function submitPoint(orgId: string, point: PointForm): Promise<void> {
  const isSameOrg = orgGuard();
  const existing = await service.list(orgId);
  if (!isSameOrg()) return;
  const { pointId, pointAttempt } = getDraft();
  const own = existing.find(({ id }) => id === pointId) ?? createdBy(pointAttempt, existing);
  const attempt = own ? null : nextAttempt(pointAttempt, existing, point.name);
  saveDraft({ point, pointId: own?.id ?? null, pointAttempt: attempt });
  await savePointAt(
    { id: own?.id, name: point.name.trim(), currency: point.currency },
    point.place,
  );
  // After a switch `getPoints` is another organisation's; the attempt finds the point on return.
  if (!isSameOrg()) return;
  saveDraft({ pointId: (own ?? createdBy(attempt, getPoints()))?.id ?? null, step: 3 });
}
