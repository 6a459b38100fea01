/*
 * Builds the handlers that the home's rows, rings and examples share, bound to one organisation
 * and to a callback that shows a sheet. Handlers either open a thread or route, ask for a sheet,
 * or start a change through the action modules. The menus send plain string ids, which are matched
 * here, and the last branch of each chain leads to a deletion prompt.
 */
import { Keyboard } from 'react-native';
import type { Assignment } from '@/api/agent/assignment';
import type { AgentDialog } from '@/api/agent/dialog';
import type { ComposerAttachment } from '@/composer/attachments/attachment';
import { openRoute, topRoute } from '@/lib/navigation';
import {
  confirmDeleteAssignment,
  deleteAssignment,
  pauseAssignment,
  resumeAssignment,
} from '../actions/assignmentActions';
import { confirmDeleteDialog, toggleDialogPin } from '../actions/dialogActions';
import { confirmLeaveAssignment } from '../actions/sharingActions';
import { pauseChoices } from '../labels/pause';
import { openAgentThread, openAssignmentThread } from '../openAgentThread';

export type HomeSheet =
  | { kind: 'rename' | 'files'; dialog: AgentDialog }
  | { kind: 'shortTitle'; assignment: Assignment };

export type HomeActions = ReturnType<typeof homeActions>;

/** What the rows, rings and examples of the home do. */
export function homeActions(orgId: string, showSheet: (sheet: HomeSheet) => void) {
  /** A new dialog has no id to be recognised by, so a double tap would open two and ask twice. */
  function openNew(
    start: { draft: string } | { question: string; attachments?: ComposerAttachment[] },
  ) {
    // Read at the moment of the tap. Once the first tap has put the thread on top, the second
    // finds another route and returns false, which also tells the caller that nothing was opened.
    if (topRoute.get() !== 'home') return false;
    openAgentThread({ orgId, ...start });
    return true;
  }

  return {
    ask: (question: string, attachments?: ComposerAttachment[]) =>
      openNew({ question, attachments }),
    draft: (draft: string) => openNew({ draft }),

    // Needs no such guard, because an existing dialog is identified by its id. The matched message
    // goes along so that the thread can be told which one the search hit.
    openDialog: ({ id, assignment_id, match_message_id }: AgentDialog) => {
      Keyboard.dismiss();
      openAgentThread({
        orgId,
        dialogId: id,
        assignmentId: assignment_id,
        messageId: match_message_id,
      });
    },

    openAssignment: (assignment: Assignment) => {
      Keyboard.dismiss();
      openAssignmentThread(orgId, assignment);
    },

    // Anything but rename, files and pin ends in the delete confirmation, not only 'delete'.
    onDialogAction: (dialog: AgentDialog, action: string) => {
      if (action === 'rename' || action === 'files') showSheet({ kind: action, dialog });
      else if (action === 'pin') void toggleDialogPin(orgId, dialog);
      else confirmDeleteDialog(orgId, dialog);
    },

    // Pause choices are ids of their own, so they are looked up first; find also narrows the
    // string to the type that pauseAssignment takes. An unknown id falls through to the delete
    // confirmation, and deleteAssignment runs only from its callback.
    runRingAction: (assignment: Assignment, action: string) => {
      const { id } = assignment;
      const pause = pauseChoices().find((choice) => choice === action);
      if (pause) void pauseAssignment(orgId, id, pause);
      else if (action === 'resume') void resumeAssignment(orgId, id);
      else if (action === 'rename') showSheet({ kind: 'shortTitle', assignment });
      else if (action === 'settings') openRoute('agent-assignment', { orgId, assignmentId: id });
      else if (action === 'leave') confirmLeaveAssignment(orgId, assignment);
      else confirmDeleteAssignment(assignment, () => void deleteAssignment(orgId, id));
    },
  };
}
