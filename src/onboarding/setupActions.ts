import { track } from '@/analytics/analytics';
import { COUNTRIES } from '@/data/places/regions';
import { emptyPointForm } from '@/data/points/PointFields';
import { canManageOperationalData } from '@/lib/roles';
import { sessionGuard } from '@/lib/state/sessionReset';
import { getCurrentOrgObject, setCurrentOrg } from '@/session/currentOrg';
import { takeSetupRequest } from '@/session/intents/onboardingIntents';
import {
  createOrganization,
  getOrganizations,
  refreshOrgs,
  renameOrganization,
  type Org,
} from '@/session/organisations';
import { createdBy, nextAttempt } from './attempt';
import { editDraft, getDraft, loadLocalDraft, NO_DRAFT, saveDraft, type Draft } from './draft';

/** Goes on with the set-up that was asked for, or with the unfinished one in its own organisation, or starts anew. */
export async function openDraft(): Promise<void> {
  const isSameSession = sessionGuard();
  const requested = takeSetupRequest();
  await loadLocalDraft();
  if (!isSameSession()) return;
  adoptCreatedOrg();
  const asked = getOrganizations().find(({ id }) => id === requested);
  if (asked && !(getDraft().active && getDraft().orgId === asked.id)) editDraft(draftFor(asked));
  const { active, orgId } = getDraft();
  if (active && orgId === null) return editDraft({ step: 1 });
  const org = getOrganizations().find(({ id }) => id === orgId);
  if (active && org && canManageOperationalData(org.role)) return setCurrentOrg(org.id);
  const home = getCurrentOrgObject()?.country.toLowerCase();
  const country = COUNTRIES.find(({ code }) => code === home)?.code ?? NO_DRAFT.country;
  editDraft({ ...NO_DRAFT, active: true, country });
}

/** The set-up of an organisation that has yet to get its first location. */
function draftFor({ id, name, country, industry }: Org): Draft {
  const code = country.toLowerCase() || NO_DRAFT.country;
  return {
    ...NO_DRAFT,
    active: true,
    step: 2,
    orgId: id,
    name,
    country: code,
    industry: industry ?? NO_DRAFT.industry,
    point: emptyPointForm(code),
  };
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
  // A new organisation has no points yet, so the next step starts with the form open.
  const point = draft.orgId ? draft.point : emptyPointForm(country);
  saveDraft({ orgId, orgAttempt: null, step: 2, point });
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
