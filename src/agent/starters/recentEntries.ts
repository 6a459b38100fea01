/*
 * Merges dialogs and assignment threads into one short list by latest activity. Both are first
 * reduced to the same fields, id, at and unread, and keep their source object under a kind that
 * tells them apart.
 */
import type { Assignment } from '@/api/agent/assignment';
import type { AgentDialog } from '@/api/agent/dialog';
import { dialogAt, isUnreadDialog } from '../labels/dialogLabels';
import { isListedAssignment } from '../stores/assignments';
import { isServiceDialog } from '../stores/serviceDialogs';

export type RecentEntry = { id: string; at: string; unread: boolean } & (
  | { kind: 'dialog'; dialog: AgentDialog }
  | { kind: 'assignment'; assignment: Assignment }
);

const RECENT_LIMIT = 4;

/** The dialogs and threads with the latest activity, newest first. */
export function recentEntries(dialogs: readonly AgentDialog[], assignments: readonly Assignment[]) {
  // Service dialogs are left out, and so are assignments that have no dialog to open or that
  // isListedAssignment rejects.
  const entries = [
    ...dialogs
      .filter((dialog) => !isServiceDialog(dialog))
      .map((dialog): RecentEntry => ({
        kind: 'dialog',
        id: dialog.id,
        at: dialogAt(dialog),
        unread: isUnreadDialog(dialog),
        dialog,
      })),
    ...assignments
      .filter((assignment) => assignment.dialog_id && isListedAssignment(assignment))
      .map((assignment): RecentEntry => {
        const { id, last_message, last_release, created_at, unread } = assignment;
        // The last message counts first, then the last release, then the creation. With none of
        // them the empty string sorts as the oldest.
        const at = last_message?.at ?? last_release?.at ?? created_at ?? '';
        return { kind: 'assignment', id, at, unread: Boolean(unread), assignment };
      }),
  ];
  const time = ({ at }: RecentEntry) => Date.parse(at) || 0;
  // Sorting in place touches only the new array, not the inputs. Entries with equal times keep
  // their order, so dialogs come before assignments. The cut comes last, since the newest four may
  // all be of one kind.
  return entries.sort((a, b) => time(b) - time(a)).slice(0, RECENT_LIMIT);
}
