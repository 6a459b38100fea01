/*
 * Keeps the state of a dashboard's revision history: a list loaded page by page, the opened
 * revision and the progress of a rollback. A load fetches the newest page and, if needed, one
 * older revision; further pages are merged into the same list. Every request remembers the load it
 * belongs to and drops its result once a newer load has begun or the history was closed. A
 * rollback is first confirmed, then sent with the current revision's id, and after success live
 * widgets and the owner are told before the list is loaded again.
 */
import type { DashboardRevision, RevisionChange } from '@/api/dashboards/dashboardRevisions';
import { widgets } from '@/api/dashboards/widgets';
import { t } from '@/i18n/translate';
import { createLatestRequest } from '@/lib/async/latestRequest';
import { patchStore } from '@/lib/state/patchStore';
import { createStore } from '@/lib/state/store';
import { confirmSheet } from '@/ui/feedback/confirmSheet';
import { saveWithFeedback } from '@/ui/feedback/saveFeedback';
import { notifyLiveWidgetsChanged } from '@/widgets/live/changes';

const PAGE_SIZE = 30;

export type HistoryState = {
  status: 'loading' | 'ready' | 'error';
  revisions: DashboardRevision[];
  /** The revision whose detail is shown; null in the list. */
  selected: DashboardRevision | null;
  /**
   * Separate from status, so a failed further page leaves the list on screen and can be asked for
   * again.
   */
  more: 'none' | 'available' | 'loading' | 'error';
  rollingBack: boolean;
};

/** The current revision is undone; any other is restored. Null when there is nothing to go back to. */
export function rollbackTarget({
  id,
  is_current,
  parent_revision_id,
}: DashboardRevision): string | null {
  // With current revision 35 whose parent is 34, the target is 34; for the older revision 20 it is
  // 20 itself. A current revision without a parent gives null, and confirmRollback then does
  // nothing.
  return is_current ? (parent_revision_id ?? null) : id;
}

/**
 * A revision present in both lists is kept once, in the version from the new page. Sorting by
 * number, highest first, puts a separately fetched old revision in its right place.
 */
function mergeRevisions(known: DashboardRevision[], page: DashboardRevision[]) {
  const byId = new Map([...known, ...page].map((revision) => [revision.id, revision]));
  return [...byId.values()].sort((a, b) => b.number - a.number);
}

/** The paged revisions of one dashboard, and rolling back to them. */
export function createRevisionHistory(orgId: string, dashboardId: string, onChanged: () => void) {
  const state = createStore<HistoryState>({
    status: 'loading',
    revisions: [],
    selected: null,
    more: 'none',
    rollingBack: false,
  });
  const patch = (changes: Partial<HistoryState>) => patchStore(state, changes);
  const loads = createLatestRequest();
  /** Whether what is shown still comes from the same load of an open sheet. */
  let isShown = () => false;
  // The number of the last revision of the last page, not of the merged list. If revision 3 was
  // opened by itself beside a page of 35 to 6, the cursor is 6; taking 3 would skip 5 and 4.
  let cursor: number | undefined;

  const fetchPage = (before_number?: number) =>
    widgets.dashboardRevisions(orgId, dashboardId, { limit: PAGE_SIZE, before_number });

  // Moves the cursor as a side effect, so it may run only for a page that is still wanted. An
  // empty page keeps the old cursor. A full page counts as a sign of more: with exactly 30
  // revisions, one further request returns nothing and sets 'none'.
  function turnPage(page: DashboardRevision[]): HistoryState['more'] {
    cursor = page.at(-1)?.number ?? cursor;
    return page.length === PAGE_SIZE ? 'available' : 'none';
  }

  /** Opens at the given revision, or at the newest. */
  async function load(revisionId?: string | null) {
    const isLatest = loads.begin();
    // Shared with loadMore and rollBack, which belong to this load and must not begin one of their
    // own, as that would cancel it.
    isShown = isLatest;
    patch({ status: 'loading', selected: null });
    try {
      const page = await fetchPage();
      // The single request is made only when the revision is not on the first page. If it fails,
      // the whole load ends in 'error'. On an empty dashboard without a given id, nothing is
      // selected.
      const selected = revisionId
        ? (page.find(({ id }) => id === revisionId) ??
          (await widgets.dashboardRevision(orgId, dashboardId, revisionId)))
        : (page[0] ?? null);
      // Checked after the last await and before turnPage, so an outdated load changes neither the
      // state nor the cursor.
      if (!isLatest()) return;
      const revisions = mergeRevisions(selected ? [selected] : [], page);
      patch({ status: 'ready', revisions, selected, more: turnPage(page) });
    } catch {
      if (isLatest()) patch({ status: 'error' });
    }
  }

  async function loadMore() {
    if (state.get().more === 'loading') return;
    const isLatest = isShown;
    patch({ more: 'loading' });
    try {
      const page = await fetchPage(cursor);
      // The list is read again here and not before the request, so the page is merged into what is
      // known now.
      if (isLatest())
        patch({ revisions: mergeRevisions(state.get().revisions, page), more: turnPage(page) });
    } catch {
      if (isLatest()) patch({ more: 'error' });
    }
  }

  async function rollBack(targetId: string, expectedId: string, change?: RevisionChange) {
    const isLatest = isShown;
    patch({ rollingBack: true });
    const { ok } = await saveWithFeedback(
      () =>
        change
          ? widgets.rollbackDashboardWidget(
              orgId,
              dashboardId,
              targetId,
              change.widget_id,
              expectedId,
            )
          : widgets.rollbackDashboardRevision(orgId, dashboardId, targetId, expectedId),
      { saved: t('editor.historyRollbackDone'), placement: 'edge' },
    );
    // Cleared without asking isLatest, since the flag would otherwise stay on after a reload or
    // close and block later rollbacks.
    patch({ rollingBack: false });
    if (!ok) return;
    // The dashboard has changed even if the history was closed meanwhile, so both notices go out
    // regardless; only the reload depends on it still being shown.
    notifyLiveWidgetsChanged(dashboardId);
    onChanged();
    if (isLatest()) await load();
  }

  /** Asks, then rolls back the change's widget or, without one, the whole dashboard. */
  function confirmRollback(change?: RevisionChange) {
    const { selected, revisions, rollingBack } = state.get();
    const targetId = selected && rollbackTarget(selected);
    // The revision that was current when the user was asked. It goes along with the request, and
    // without it in the loaded list no rollback is offered.
    const expectedId = revisions.find(({ is_current }) => is_current)?.id;
    if (rollingBack || !targetId || !expectedId) return;
    const isLatest = isShown;
    confirmSheet({
      title: change
        ? t('editor.historyConfirmWidget', { name: change.widget_title })
        : t('editor.historyConfirmDashboard'),
      actions: [
        {
          label: t('editor.rollbackAction'),
          destructive: true,
          onPress() {
            // The question can stay open while things change, so both conditions are tested again
            // on pressing: the same load must still be shown and no other rollback may be running.
            if (isLatest() && !state.get().rollingBack) void rollBack(targetId, expectedId, change);
          },
        },
      ],
    });
  }

  const select = (selected: DashboardRevision | null) => patch({ selected });

  return { state, load, loadMore, select, confirmRollback, close: loads.drop };
}
