import { useEffect } from 'react';
import type { MessageDraft } from '@/composer/message/messageDraft';
import { createStoredDrafts } from '@/composer/message/storedDrafts';
import { chatTenantKey, type ChatTenant } from '@/session/chatTenant';
import { restoreUnsentQuestions } from './unsentQuestions';

const drafts = createStoredDrafts((id) => `pelmora.agent.draft:${id}`);

/** What is being written in a dialog, or with null in the home's composer. */
export function agentDraft(tenant: ChatTenant, dialogId: string | null): MessageDraft {
  return drafts(`${chatTenantKey(tenant)}/${dialogId ?? ''}`);
}

/** Returns the questions that a restart interrupted to the composers they were written in. */
export function restoreDrafts(tenant: ChatTenant): Promise<void> {
  return restoreUnsentQuestions(tenant, ({ dialogId, text, attachments, quote }) =>
    agentDraft(tenant, dialogId).giveBack({ text, attachments, quote }),
  );
}

export function useRestoredDrafts({ orgId, userId }: ChatTenant) {
  useEffect(() => void restoreDrafts({ orgId, userId }), [orgId, userId]);
}
