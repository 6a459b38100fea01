/*
 * Holds the public links of one dashboard in a store and runs the requests that list, create,
 * detail and revoke them. An operation marks its status field, waits for the service and then
 * patches the store, which the pages read. List and visit loads may overlap, and a reply overtaken
 * by a newer load is dropped; creating and revoking go one at a time, held back by their flags.
 * The session and organisation guards are taken once, when the store is made, and are asked again
 * after the waiting is over.
 */
import { track } from '@/analytics/analytics';
import { dashboardShares, type PublicLinkCreate } from '@/api/dashboards/dashboardShares';
import { t } from '@/i18n/translate';
import { createLatestRequest } from '@/lib/async/latestRequest';
import { patchStore } from '@/lib/state/patchStore';
import { sessionGuard } from '@/lib/state/sessionReset';
import { createStore } from '@/lib/state/store';
import { orgGuard } from '@/session/orgGuard';
import { notifySaved, notifySaveFailed } from '@/ui/feedback/saveFeedback';
import { toPublicLink, type PublicLink } from './publicLink';

export type LinksState = {
  links: PublicLink[];
  status: 'loading' | 'ready' | 'error';
  creating: boolean;
  revoking: boolean;
  /** Of the open link: loading a page of visits, or which kind of page failed. */
  visits: 'idle' | 'loading' | 'initialError' | 'paginationError';
};

/** The public links of one dashboard. Every operation gives its own toasts and never rejects. */
export function createPublicLinks(orgId: string, dashboardId: string) {
  // The status starts as loading although nothing is requested until `load` is called, so a list
  // not yet fetched isn't taken for an empty one.
  const store = createStore<LinksState>({
    links: [],
    status: 'loading',
    creating: false,
    revoking: false,
    visits: 'idle',
  });
  // Two separate trackers, so that opening a link's visits doesn't overtake a list load, nor the
  // reverse.
  const listRequests = createLatestRequest();
  const visitRequests = createLatestRequest();
  const isSameSession = sessionGuard();
  const isSameOrg = orgGuard();
  const change = (fields: Partial<LinksState>) => patchStore(store, fields);
  const without = (id: string) => store.get().links.filter((link) => link.id !== id);

  function fail(error: unknown) {
    if (isSameSession()) notifySaveFailed(error);
  }

  // Calling this again makes an earlier load stale: its reply or its failure then changes nothing
  // and raises no toast. The links already held stay in the store while loading and after an
  // error.
  async function load() {
    const isLatest = listRequests.begin();
    change({ status: 'loading' });
    try {
      const records = await dashboardShares.list(orgId, dashboardId);
      if (isLatest())
        change({ status: 'ready', links: records.map((record) => toPublicLink(record)) });
    } catch (error) {
      if (!isLatest()) return;
      change({ status: 'error' });
      fail(error);
    }
  }

  // Applies a finished create or revoke. After a change of organisation it touches neither the
  // store nor the toasts, though the caller still gets its result. The reload below also runs
  // after a list that failed, which gives that list another try.
  function changeLinks(links: PublicLink[], message: string) {
    if (!isSameOrg()) return;
    change({ links });
    notifySaved(message);
    // A list that is still on its way may predate this change, and would hide a live link or show a dead one.
    if (store.get().status !== 'ready') void load();
  }

  /** Loads the first page of a link's visits, or with `more` the page after those it holds. */
  async function loadVisits(link: PublicLink, more: boolean) {
    // A next page is refused while a visit load is running or when none remains. A first page is
    // let through and overtakes the running load, which may belong to another link. Pass the
    // store's present copy of the link, since its cursor and held visits are what the next page
    // builds on.
    if (more && (store.get().visits === 'loading' || !link.visitsHasMore)) return;
    const isLatest = visitRequests.begin();
    change({ visits: 'loading' });
    try {
      const detail = await dashboardShares.detail(
        orgId,
        dashboardId,
        link.id,
        more ? link.visitsNextCursor : null,
      );
      if (!isLatest()) return;
      // The detail reply serves as the record too, so the view count and the cursor are renewed
      // along with the visits.
      const fresh = toPublicLink(detail, detail);
      const held = more ? link.visits : [];
      // A visit made between two pages pushes one of the first page onto the second.
      const added = fresh.visits.filter(({ id }) => !held.some((visit) => visit.id === id));
      const updated = { ...fresh, visits: [...held, ...added] };
      // Maps over the list as it is after the wait, so a link revoked in the meantime isn't put
      // back.
      change({
        visits: 'idle',
        links: store.get().links.map((one) => (one.id === link.id ? updated : one)),
      });
    } catch (error) {
      if (!isLatest()) return;
      change({ visits: more ? 'paginationError' : 'initialError' });
      fail(error);
    }
  }

  async function create(body: PublicLinkCreate): Promise<PublicLink | null> {
    // The flag is tested and set before the first await, so a double press sends one request. The
    // second caller gets null at once, without a toast.
    if (store.get().creating) return null;
    change({ creating: true });
    try {
      const link = toPublicLink(await dashboardShares.create(orgId, dashboardId, body));
      track('dashboard_shared', {
        dashboard_id: dashboardId,
        period_type: body.period_type,
        expiry_type: body.expiry_type,
      });
      // The new link goes first, and an entry with the same id is taken out so that it can't
      // appear twice.
      changeLinks([link, ...without(link.id)], t('dash.shareCreatedToast'));
      return link;
    } catch (error) {
      fail(error);
      return null;
    } finally {
      change({ creating: false });
    }
  }

  async function revoke(id: string): Promise<boolean> {
    if (store.get().revoking) return false;
    change({ revoking: true });
    try {
      await dashboardShares.revoke(orgId, dashboardId, id);
      track('dashboard_share_revoked');
      // The link leaves the list after the service has confirmed; a failed revoke keeps it there,
      // still to be withdrawn.
      changeLinks(without(id), t('dash.shareRevokedToast'));
      return true;
    } catch (error) {
      fail(error);
      return false;
    } finally {
      change({ revoking: false });
    }
  }

  // Covers the two kinds of load. A create or revoke under way still runs to its end and resets
  // its flag.
  function dropLoads() {
    listRequests.drop();
    visitRequests.drop();
  }

  return { store, load, loadVisits, create, revoke, dropVisitLoad: visitRequests.drop, dropLoads };
}
