/*
 * Supplies the handlers behind an assignment's buttons, together with the state the page shows for
 * them. Requests started here go through one helper, which marks the action busy, waits, and then
 * runs a follow-up if a result came back and the screen is still mounted. Pausing and deleting ask
 * first and send their request from the confirmation.
 */
import { useState } from 'react';
import { agent } from '@/api/agent/agent';
import type { Assignment } from '@/api/agent/assignment';
import { t } from '@/i18n/translate';
import { useMountGuard } from '@/lib/async/useMountGuard';
import { useSingleFlight } from '@/lib/async/useSingleFlight';
import { openRoute } from '@/lib/navigation';
import { confirmSheet } from '@/ui/feedback/confirmSheet';
import {
  confirmDeleteAssignment,
  deleteAssignment,
  pauseAssignment,
  resumeAssignment,
  runAssignmentNow,
} from '../../actions/assignmentActions';
import { runAssignmentAction } from '../../actions/runAssignmentAction';
import { confirmLeaveAssignment } from '../../actions/sharingActions';
import { pauseChoiceLabel, pauseChoices } from '../../labels/pause';
import { ownsAssignment } from '../../labels/sharing';
import { openAssignmentThread } from '../../openAgentThread';

/**
 * `status` covers both pausing and resuming, which share one button.
 */
type Kind = 'status' | 'edit' | 'run' | 'delete';

/** The buttons of the assignment's screen; one request is in flight at a time. */
export function useAssignmentActions(orgId: string, assignment: Assignment) {
  const { id } = assignment;
  const [busy, setBusy] = useState<Kind | null>(null);
  // Goes up after a manual run that returned an assignment. The page puts it in the journal's
  // version, so the journal sees a change even before the run data differs.
  const [manualRuns, setManualRuns] = useState(0);
  // The flight's own busy flag is left unused, since the page has to know which action is running,
  // not just that one is.
  const [, runAlone] = useSingleFlight();
  const isMounted = useMountGuard();

  function act(kind: Kind, request: () => Promise<Assignment | null>, onDone?: () => void) {
    void runAlone(async () => {
      setBusy(kind);
      const stored = await request();
      setBusy(null);
      // A null result skips the follow-up, so no thread is opened, no run is counted and the
      // screen isn't left.
      if (stored && isMounted()) onDone?.();
    });
  }

  function togglePause() {
    // Resuming needs no choice of duration, so it sends its request without asking.
    if (assignment.status === 'paused') return act('status', () => resumeAssignment(orgId, id));
    confirmSheet({
      title: t('agent.pauseAsk'),
      message: t('agent.pauseAskHint'),
      actions: pauseChoices({ forAlert: true }).map((choice) => ({
        label: pauseChoiceLabel(choice),
        onPress: () => act('status', () => pauseAssignment(orgId, id, choice)),
      })),
    });
  }

  function edit() {
    const request = () =>
      runAssignmentAction(orgId, id, () => agent.assignments.startEdit(orgId, id));
    act('edit', request, () => openAssignmentThread(orgId, assignment));
  }

  function runNow() {
    act(
      'run',
      () => runAssignmentNow(orgId, id),
      () => setManualRuns((count) => count + 1),
    );
  }

  /** Its thread, which may lie under this screen, goes with it. */
  function deleteOrLeave() {
    // Checks the mount itself because leaving doesn't pass through `act`; it also means that
    // leaving sets no `busy` here.
    const goHome = () => isMounted() && openRoute('home');
    if (!ownsAssignment(assignment)) return confirmLeaveAssignment(orgId, assignment, goHome);
    confirmDeleteAssignment(assignment, () =>
      act('delete', () => deleteAssignment(orgId, id), goHome),
    );
  }

  return { busy, manualRuns, togglePause, edit, runNow, deleteOrLeave };
}
