import { shape, textOrNull } from '@/api/reply';
import { hasUnstoredFiles, readMessage, toStoredMessage } from '@/composer/message/storedDrafts';
import { sessionGuard } from '@/lib/state/sessionReset';
import { createPersistedFamily } from '@/platform/storage/persisted';
import { chatTenantKey, type ChatTenant } from '@/session/chatTenant';
import { failedQuestion, type FailedQuestion } from '../messages/message';
import type { ChatCore } from './chatCore';
import { returnFailedQuestion, returnQuestion } from './sendQuestion';

const questions = createPersistedFamily<FailedQuestion | null>(
  (tenantKey) => `pelmora.chat.failed:${tenantKey}`,
  {
    lifetime: 'session',
    perTab: true,
    isTyped: true,
    fallback: null,
    parse: shape<FailedQuestion>({ message: readMessage, jobId: textOrNull }),
    toStored: (failed) => failed && { ...failed, message: toStoredMessage(failed.message) },
    isPartlyStored: (failed) => failed !== null && hasUnstoredFiles(failed.message),
  },
);

/**
 * Stores the question of a failure at the end of the conversation: after a restart it is in the composer. Returns the
 * unmount, which moves it there at once.
 */
export function keepFailedQuestion(core: ChatCore, tenant: ChatTenant): () => void {
  const stored = questions(chatTenantKey(tenant));
  const isSameSession = sessionGuard();
  void stored.load().then((left) => {
    if (!left) return;
    returnQuestion(core, tenant, left);
    void stored.clear();
  });
  const unsubscribe = core.store.subscribe(() => {
    const failed = failedQuestion(core.get().messages);
    if (isSameSession() && failed?.message !== stored.get()?.message) void stored.set(failed);
  });
  return () => {
    unsubscribe();
    returnFailedQuestion(core, tenant);
    if (isSameSession()) void stored.clear();
  };
}
