/*
 * Undoes a dashboard revision after a confirmation, and takes a just added widget off again; both
 * notify the live widgets once they succeed. Undo spans two requests, so it captures guards for
 * session and organisation and checks them before it goes on.
 */
import { useState } from 'react';
import { track } from '@/analytics/analytics';
import { widgets } from '@/api/dashboards/widgets';
import { t } from '@/i18n/translate';
import { sessionGuard } from '@/lib/state/sessionReset';
import { orgGuard } from '@/session/orgGuard';
import { confirmSheet } from '@/ui/feedback/confirmSheet';
import { notifySaved, notifySaveFailed, saveWithFeedback } from '@/ui/feedback/saveFeedback';
import { showToast } from '@/ui/feedback/toast';
import { notifyLiveWidgetsChanged } from '@/widgets/live/changes';
import { removeWidget } from '@/widgets/live/removeWidget';
import type { EditorContext } from '../inline/dashEditor';

/** The two ways back that the status slot offers. `onOutdated` gets a revision that can no longer simply be undone. */
export function useDockActions(
  { editor, orgId, dashboardId }: EditorContext,
  onOutdated: (revisionId: string) => void,
) {
  const [undoing, setUndoing] = useState(false);

  async function rollBack(revisionId: string, isSameSession: () => boolean) {
    const isSameOrg = orgGuard();
    // Read before the first request, so that a job arriving during the wait isn't the one
    // dismissed.
    const jobId = editor.chat.get()?.job?.id ?? null;
    const { is_current, parent_revision_id } = await widgets.dashboardRevision(
      orgId,
      dashboardId,
      revisionId,
    );
    if (!isSameSession()) return;
    // Only the current revision with a parent can be rolled back. Any other goes to `onOutdated`,
    // with a warning if the organisation is still the same.
    if (!is_current || !parent_revision_id) {
      if (isSameOrg()) showToast(t('dashEditor.undoUnavailable'), 'edge', 'warn');
      onOutdated(revisionId);
      return;
    }
    await widgets.rollbackDashboardRevision(orgId, dashboardId, parent_revision_id, revisionId);
    if (!isSameSession()) return;
    track('editor_changes_undone', { dashboard_id: dashboardId });
    notifyLiveWidgetsChanged(dashboardId);
    // The rollback has happened by now, so tracking and the widget notice run even after a switch
    // of organisation; only this editor's state and the saved notice are skipped.
    if (!isSameOrg()) return;
    editor.patch({ dismissedJobId: jobId });
    editor.clearSent();
    notifySaved(t('dashEditor.undone'));
  }

  function undo(revisionId: string) {
    async function onPress() {
      setUndoing(true);
      const isSameSession = sessionGuard();
      // Caught here, so `undoing` is cleared after a failure too. An error from an ended session
      // stays silent.
      await rollBack(revisionId, isSameSession).catch((error: unknown) => {
        if (isSameSession()) notifySaveFailed(error, 'edge');
      });
      setUndoing(false);
    }
    confirmSheet({
      title: t('dashEditor.undoConfirmTitle'),
      message: t('dashEditor.undoConfirmNote'),
      actions: [{ label: t('dashEditor.undoConfirmAction'), destructive: true, onPress }],
    });
  }

  async function removeAdded() {
    const { added } = editor.ui.get();
    if (!added) return;
    // Cleared before the request, so a second press finds nothing to remove.
    editor.setAdded(null);
    const { ok } = await saveWithFeedback(() => removeWidget(orgId, dashboardId, added.widgetId), {
      saved: t('editor.removedFromDashboard'),
      placement: 'edge',
    });
    if (ok) notifyLiveWidgetsChanged(dashboardId);
  }

  return { undoing, undo, removeAdded };
}
