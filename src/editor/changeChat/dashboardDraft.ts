import type { MessageDraft } from '@/composer/message/messageDraft';
import { createStoredDrafts } from '@/composer/message/storedDrafts';

const drafts = createStoredDrafts((id) => `pelmora.editor.unsentRequest:${id}`);

/** The request being written for a dashboard. All of its composers share it: the dock, the history and the editor screen. */
export function dashboardDraft(orgId: string, dashboardId: string): MessageDraft {
  return drafts(`${orgId}/${dashboardId}`);
}
