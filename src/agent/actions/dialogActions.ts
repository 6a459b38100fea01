/*
 * Changes and deletes agent dialogs on the server first and brings the stored list into line after
 * a success. Feedback for both outcomes goes through saveWithFeedback, so callers need not report
 * a failure again.
 */
import { agent } from '@/api/agent/agent';
import type { AgentDialog } from '@/api/agent/dialog';
import { t } from '@/i18n/translate';
import { sessionGuard } from '@/lib/state/sessionReset';
import { confirmSheet } from '@/ui/feedback/confirmSheet';
import { saveWithFeedback } from '@/ui/feedback/saveFeedback';
import { forgetDialog, rememberDialog } from '../stores/dialogList';

type Change = Parameters<typeof agent.updateDialog>[2];

/** False after a failure, which it has reported. */
export async function changeDialog(orgId: string, id: string, change: Change, saved?: string) {
  // Taken before the request, so that a reply arriving after a sign-out is not written into the
  // next session's list. The result is still true then, as the change was made.
  const isSameSession = sessionGuard();
  const outcome = await saveWithFeedback(() => agent.updateDialog(orgId, id, change), { saved });
  if (outcome.ok && isSameSession()) rememberDialog(orgId, outcome.value);
  return outcome.ok;
}

export async function toggleDialogPin(orgId: string, { id, pinned }: AgentDialog) {
  // The text names the new state, so a pinned dialog gets the unpinned message.
  const saved = t(pinned ? 'chat.conversationUnpinned' : 'chat.conversationPinned');
  await changeDialog(orgId, id, { pinned: !pinned }, saved);
}

export function confirmDeleteDialog(orgId: string, { id }: AgentDialog, onDeleted?: () => void) {
  async function remove() {
    const send = () => agent.deleteDialog(orgId, id);
    // After a failure the dialog stays in the list and onDeleted is not called.
    if (!(await saveWithFeedback(send, { saved: t('agent.deleted') })).ok) return;
    forgetDialog(orgId, id);
    onDeleted?.();
  }
  confirmSheet({
    title: t('agent.deleteConfirm'),
    message: t('agent.deleteConfirmHint'),
    actions: [{ label: t('agent.deleteDialog'), destructive: true, onPress: () => void remove() }],
  });
}
