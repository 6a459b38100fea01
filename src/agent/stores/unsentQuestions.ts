import { id, listOf, orNull, shape, string } from '@/api/reply';
import type { OutgoingMessage, Quote } from '@/composer/message/outgoingMessage';
import { readAttachments, storedAttachments } from '@/composer/message/storedDrafts';
import { createPersistedFamily } from '@/platform/storage/persisted';
import { chatTenantKey, type ChatTenant } from '@/session/chatTenant';

/** A question that has left its composer, but reached neither the service nor the record of a pending job. */
export type UnsentQuestion = OutgoingMessage & {
  id: string;
  /** Whose composer gets it back; null for the home's. */
  dialogId: string | null;
};

/** An upload or a failure row still has a held one. After a restart nobody has. */
type StoredQuestion = UnsentQuestion & { isHeld: boolean };

const NONE: readonly StoredQuestion[] = [];

const readQuestion = shape<StoredQuestion>({
  id,
  dialogId: orNull(string),
  text: string,
  attachments: readAttachments,
  quote: orNull(shape<Quote>({ text: string })),
  isHeld: () => false,
});

const questionsOf = createPersistedFamily(
  (tenantKey) => `pelmora.agent.unsentQuestions.v1:${tenantKey}`,
  {
    lifetime: 'session',
    fallback: NONE,
    parse: listOf(readQuestion),
    toStored: (list) =>
      list.map((one) => ({ ...one, attachments: storedAttachments(one.attachments) })),
  },
);

/** Stores a question, in place of one with its id, until it is forgotten or a restart gives it back. */
export function holdUnsentQuestion(tenant: ChatTenant, question: UnsentQuestion): void {
  void questionsOf(chatTenantKey(tenant)).update((list) => [
    ...list.filter((other) => other.id !== question.id),
    { ...question, isHeld: true },
  ]);
}

export function forgetUnsentQuestion(tenant: ChatTenant, questionId: string): void {
  forget(tenant, (one) => one.id === questionId);
}

/** Hands over, once, the questions that were held when the app ended. */
export async function restoreUnsentQuestions(
  tenant: ChatTenant,
  giveBack: (question: UnsentQuestion) => void,
) {
  const questions = await questionsOf(chatTenantKey(tenant)).load();
  const left = questions.filter((one) => !one.isHeld);
  if (left.length === 0) return;
  forget(tenant, (one) => left.includes(one));
  left.forEach(giveBack);
}

function forget(tenant: ChatTenant, isForgotten: (question: StoredQuestion) => boolean) {
  void questionsOf(chatTenantKey(tenant)).update((list) => {
    const rest = list.filter((one) => !isForgotten(one));
    return rest.length > 0 ? rest : NONE;
  });
}
