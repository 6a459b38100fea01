import type { Assignment } from '@/api/agent/assignment';
import { openRoute, pushRoute, stackRoute } from '@/lib/navigation';
import { agentDialogRouteId, type RouteParams } from '@/lib/routes';

/** Opens a dialog, going back to its screen if the stack holds one. `stacked` always adds a screen. */
export function openAgentThread(params: RouteParams['agent-dialog'], { stacked = false } = {}) {
  if (stacked) stackRoute('agent-dialog', params);
  else if (agentDialogRouteId(params)) openRoute('agent-dialog', params);
  // Without an identity, opening would reuse the screen of another new dialog.
  else pushRoute('agent-dialog', params);
}

/** Passes the dialog's id too: a thread opened by the assignment's id alone would get a second screen later. */
export function openAssignmentThread(orgId: string, { id, dialog_id }: Assignment) {
  openAgentThread({ orgId, dialogId: dialog_id, assignmentId: id });
}
