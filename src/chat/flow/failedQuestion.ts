import { EMPTY_MESSAGE } from '@/composer/message/outgoingMessage';
import { createStoredMessages } from '@/composer/message/storedDrafts';
import { sessionGuard } from '@/lib/state/sessionReset';
import { chatTenantKey, type ChatTenant } from '@/session/chatTenant';
import type { ChatCore } from './chatCore';
import { returnFailedQuestion } from './sendQuestion';

const questions = createStoredMessages((tenantKey) => `pelmora.chat.failed:${tenantKey}`);

/**
 * Stores the question of a failure at the end of the conversation: after a restart it is in the composer. Returns the
 * unmount, which moves it there at once.
 */
export function keepFailedQuestion(core: ChatCore, tenant: ChatTenant): () => void {
  const stored = questions(chatTenantKey(tenant));
  const isSameSession = sessionGuard();
  void stored.load().then((left) => {
    if (left === EMPTY_MESSAGE) return;
    core.draft.giveBack(left);
    void stored.clear();
  });
  const unsubscribe = core.store.subscribe(() => {
    const last = core.get().messages.at(-1);
    const failed = (last?.kind === 'ai' && last.unsent) || EMPTY_MESSAGE;
    if (isSameSession() && failed !== stored.get()) void stored.set(failed);
  });
  return () => {
    unsubscribe();
    returnFailedQuestion(core, tenant);
    if (isSameSession()) void stored.clear();
  };
}
