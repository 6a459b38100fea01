import { shape, textOrNull } from '@/api/reply';
import {
  hasUnstoredFiles,
  readStoredMessage,
  toStoredMessage,
} from '@/composer/message/storedDrafts';
import { createPersistedFamily } from '@/platform/storage/persisted';
import { chatTenantKey, type ChatTenant } from '@/session/chatTenant';
import { failedQuestion, type FailedQuestion } from '../messages/message';
import type { ChatCore } from './chatCore';
import { giveBackStored, rememberQuestion, type Asked } from './leftQuestions';
import { returnFailedQuestion } from './sendQuestion';

type Stored = FailedQuestion & Omit<Asked, 'id'>;

const questions = createPersistedFamily<Stored | null>(
  (tenantKey) => `pelmora.chat.failed:${tenantKey}`,
  {
    lifetime: 'session',
    perTab: true,
    isTyped: true,
    fallback: null,
    parse: shape<Stored>({
      message: readStoredMessage,
      jobId: textOrNull,
      conversationId: textOrNull,
      lastAnswerId: textOrNull,
    }),
    toStored: (failed) => failed && { ...failed, message: toStoredMessage(failed.message) },
    isPartlyStored: (failed) => failed !== null && hasUnstoredFiles(failed.message),
  },
);

/**
 * Stores the question of a failure at the end of the conversation: after a restart it returns to the composer. Returns
 * the unmount, which moves it there at once.
 */
export function keepFailedQuestion(core: ChatCore, tenant: ChatTenant): () => void {
  const stored = questions(chatTenantKey(tenant));
  void stored.load().then((left) => {
    if (!left) return;
    const { jobId, ...asked } = left;
    // The service may be answering it after all.
    if (jobId) rememberQuestion(core, tenant, { id: jobId, ...asked });
    else giveBackStored(core, asked.message);
    void stored.clear();
  });
  const unsubscribe = core.store.subscribe(() => {
    const { messages, conversationId, answerTarget } = core.get();
    const failed = failedQuestion(messages);
    if (!core.isSameSession() || failed?.message === stored.get()?.message) return;
    const lastAnswerId = answerTarget?.messageId ?? null;
    void stored.set(failed && { ...failed, conversationId, lastAnswerId });
  });
  return () => {
    unsubscribe();
    returnFailedQuestion(core, tenant);
    if (core.isSameSession()) void stored.clear();
  };
}
