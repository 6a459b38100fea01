/*
 * Resolves the assignment behind the open dialog from the dialog, the route or the store, then
 * acts on it. Effects move the dialog in or out of the dialog list, mark the assignment seen and
 * open its dialog in the engine, while a missing assignment is loaded.
 */
import { useEffect } from 'react';
import type { AgentDialog } from '@/api/agent/dialog';
import { useLoad } from '@/lib/async/useLoad';
import type { RouteParams } from '@/lib/routes';
import {
  loadAssignment,
  markAssignmentSeen,
  useAssignment,
  useAssignmentByDialog,
} from '../../stores/assignments';
import { forgetDialog, rememberDialog } from '../../stores/dialogList';
import type { DialogEngine } from '../engine/dialogEngine';

/** The assignment whose thread the screen shows, if any. Keeps the agent home's lists in step. */
export function useThread(
  params: RouteParams['agent-dialog'],
  engine: DialogEngine,
  dialog: AgentDialog | null,
) {
  const { orgId } = params;
  const byDialog = useAssignmentByDialog(params.dialogId ?? dialog?.id);
  const assignmentId = dialog?.assignment_id ?? params.assignmentId ?? byDialog?.id ?? null;
  const assignment = useAssignment(assignmentId);
  // An assignment not yet in the store counts as a thread, since undefined differs from 'deleted'.
  // Once it is known as deleted, the effect below puts its dialog back in the list.
  const isThread = assignmentId !== null && assignment?.status !== 'deleted';

  useEffect(() => {
    if (!dialog) return;
    if (isThread) forgetDialog(orgId, dialog.id);
    else rememberDialog(orgId, dialog);
  }, [orgId, dialog, isThread]);

  useEffect(() => {
    if (assignmentId) markAssignmentSeen(orgId, assignmentId);
  }, [orgId, assignmentId]);

  const lookup = useLoad(assignmentId && !assignment ? `${orgId}:${assignmentId}` : null, () =>
    loadAssignment(orgId, assignmentId ?? ''),
  );

  // A route with a dialog id already names what to open. Otherwise the id comes from the
  // assignment, and a dialog the engine already has open is not replaced.
  const threadId = params.dialogId ? null : assignment?.dialog_id;
  useEffect(() => {
    if (threadId && !engine.currentDialogId()) void engine.openDialog(threadId);
  }, [threadId, engine]);

  return {
    isThread,
    assignmentId,
    assignment,
    /** Set when the assignment failed to load. */
    retryLookup: lookup.status === 'error' ? lookup.retry : null,
  };
}
