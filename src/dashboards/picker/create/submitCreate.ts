/*
 * Turns the draft into a request and, once the dashboard exists, reports it, reveals it in the
 * list and closes the flow. The checks and the request run inside `picker.run`; what follows
 * happens only if that yields a dashboard.
 */
import { track } from '@/analytics/analytics';
import { t } from '@/i18n/translate';
import { lookBody } from '@/looks/look';
import { apiEnabled } from '@/platform/network/service';
import { getCurrentOrgId } from '@/session/currentOrg';
import { getOrgMembers } from '@/session/members';
import { getPoints, getPointsLoadState, refreshPoints } from '@/session/points';
import { notifySaved } from '@/ui/feedback/saveFeedback';
import { showToast } from '@/ui/feedback/toast';
import type { Dashboard } from '../../dashboard';
import { addDashboard } from '../../dashboardChanges';
import type { Picker } from '../pickerStore';
import { placeOf, viewersCount } from '../sharing/shareDraft';
import { pointsFor, shareOf, type CreateDraft } from './createDraft';

/** Creates the drafted dashboard and returns to the list; after a failure the flow stays where it is. */
export async function submitCreate(
  picker: Picker,
  canGrant: boolean,
  onCreated: (dashboard: Dashboard) => void,
) {
  // Read once, before the wait, so tracking and the final message describe the draft that was
  // sent.
  const { create: draft, pages } = picker.get();
  const created = await picker.run(() => send(draft, canGrant));
  if (!created) return;

  const { source, scope } = draft;
  const via = source ? (source.org ? 'copy_other_org' : 'copy') : 'blank';
  track('dashboard_created', { via, dashboard_id: created.id, personal: scope === 'mine' });
  onCreated(created);
  // Cleared before the reveal, as a search still in place could hide the new dashboard.
  picker.change({ query: '' });
  picker.reveal(created);
  // Names the first page of the flow, not the last, so that all its steps go.
  picker.leave(pages[0]);
  const n = scope === 'mine' ? 0 : viewersCount(getOrgMembers(), shareOf(draft, canGrant).picked);
  notifySaved(n > 0 ? t('dlist.createdFor', { n }) : t('dlist.created'));
}

async function send(draft: CreateDraft, canGrant: boolean): Promise<Dashboard | undefined> {
  const { name, source, scope, chosen } = draft;
  if (!apiEnabled) {
    showToast(t('common.notInDemo'), 'edge', 'warn');
    return undefined;
  }
  const orgId = getCurrentOrgId();
  // Points that failed to load must not read as "there are none".
  if (getPointsLoadState().status !== 'ready') await refreshPoints();
  // The user may have changed organisation during the wait, and the points would then belong to
  // the wrong one. Nothing is created in that case.
  if (getCurrentOrgId() !== orgId) return undefined;

  // With source points 1, 2 and 9 and points 1, 2 and 3 here, the copy gets 1 and 2; if none
  // matched, it would get all three.
  const pointIds = pointsFor(
    source,
    getPoints().map(({ id }) => id),
  );
  // Since `pointsFor` falls back to all points, an empty result means that there are none here.
  if (pointIds.length === 0) {
    showToast(t('dlist.noPoints'), 'edge', 'warn');
    return undefined;
  }
  const share = shareOf(draft, canGrant);
  return addDashboard({
    name,
    pointIds,
    source: source ? { id: source.dashboard.id, orgId: source.org?.id } : undefined,
    personal: scope === 'mine',
    grantUserIds: share.picked,
    place: placeOf(share),
    look: chosen ? lookBody(chosen.look) : undefined,
  });
}
