import { id, listOf, orNull, shape, string } from '@/api/reply';
import type { OutgoingMessage, Quote } from '@/composer/message/outgoingMessage';
import {
  hasUnstoredFiles,
  readAttachments,
  storedAttachments,
} from '@/composer/message/storedDrafts';
import { createSessionMap, sessionGuard } from '@/lib/state/sessionReset';
import { otherTabs } from '@/platform/storage/otherTabs';
import { createPersistedFamily } from '@/platform/storage/persisted';
import { chatTenantKey, type ChatTenant } from '@/session/chatTenant';

/** A question that has left its composer, but reached neither the service nor the record of a pending job. */
export type UnsentQuestion = OutgoingMessage & {
  id: string;
  /** Whose composer gets it back; null for the home's. */
  dialogId: string | null;
};

type StoredQuestion = UnsentQuestion & { tab: string };

/** The questions that an upload or a failure row still has. After a restart only another browser tab may have one. */
const held = createSessionMap<string, true>();

const NONE: readonly StoredQuestion[] = [];

const readQuestion = shape<StoredQuestion>({
  id,
  dialogId: orNull(string),
  text: string,
  attachments: readAttachments,
  quote: orNull(shape<Quote>({ text: string })),
  tab: string,
});

const questionsOf = createPersistedFamily(
  (tenantKey) => `pelmora.agent.unsentQuestions.v1:${tenantKey}`,
  {
    lifetime: 'session',
    shared: true,
    isTyped: true,
    fallback: NONE,
    parse: listOf(readQuestion),
    toStored: (list) =>
      list.map((one) => ({ ...one, attachments: storedAttachments(one.attachments) })),
    isPartlyStored: (list) => list.some(hasUnstoredFiles),
  },
);

/** Stores a question, in place of one with its id, until it is forgotten or a restart gives it back. */
export function holdUnsentQuestion(tenant: ChatTenant, question: UnsentQuestion): void {
  held.set(question.id, true);
  void questionsOf(chatTenantKey(tenant)).update((list) => [
    ...list.filter((other) => other.id !== question.id),
    { ...question, tab: otherTabs.ownName() },
  ]);
}

export function forgetUnsentQuestion(tenant: ChatTenant, questionId: string): void {
  forget(tenant, (one) => one.id === questionId);
}

/** The tenants whose questions were handed over. Later ones belong to tabs that run beside this one. */
const restored = createSessionMap<string, true>();

/** Hands over, once, the questions that were held when the app ended. */
export async function restoreUnsentQuestions(
  tenant: ChatTenant,
  giveBack: (question: UnsentQuestion) => void,
) {
  const tenantKey = chatTenantKey(tenant);
  if (restored.get(tenantKey)) return;
  restored.set(tenantKey, true);
  const isSameSession = sessionGuard();
  const questions = await questionsOf(tenantKey).load();
  const abandoned = await Promise.all(
    questions.map(async (one) => !held.get(one.id) && !(await otherTabs.isOpen(one.tab))),
  );
  const left = questions.filter((_, index) => abandoned[index]);
  if (left.length === 0 || !isSameSession()) return;
  const ids = new Set(left.map(({ id: questionId }) => questionId));
  forget(tenant, (one) => ids.has(one.id));
  left.forEach(giveBack);
}

function forget(tenant: ChatTenant, isForgotten: (question: StoredQuestion) => boolean) {
  void questionsOf(chatTenantKey(tenant)).update((list) => {
    const rest = list.filter((one) => !isForgotten(one));
    return rest.length > 0 ? rest : NONE;
  });
}
