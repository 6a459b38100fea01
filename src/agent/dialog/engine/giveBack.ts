import type { OutgoingMessage } from '@/composer/message/outgoingMessage';
import { agentDraft } from '../../stores/agentDrafts';
import { forgetUnsentQuestion, holdUnsentQuestion } from '../../stores/unsentQuestions';
import type { DialogCore } from './dialogCore';
import type { AgentAskRequest } from './dialogItems';

type Question = Pick<AgentAskRequest, 'questionKey' | 'question' | 'attachments' | 'quote'>;

/** Returns a question that the service never took to the composer in which it can be sent again. */
export function giveBack(core: DialogCore, question: Question) {
  forgetUnsentQuestion(core.tenant, question.questionKey);
  agentDraft(core.tenant, composerOf(core)).giveBack(writtenMessage(question));
}

/** Stores a question that is only in this screen's memory, so that it is given back after a restart. */
export function holdQuestion(core: DialogCore, question: Question) {
  holdUnsentQuestion(core.tenant, {
    id: question.questionKey,
    dialogId: composerOf(core),
    ...writtenMessage(question),
  });
}

/** Holds a question that the service refused, until it is sent again or its screen closes. */
export function holdRefused(core: DialogCore, question: Question) {
  core.refusedKeys.add(question.questionKey);
  holdQuestion(core, question);
}

export function forgetRefused(core: DialogCore, questionKey: string) {
  if (core.refusedKeys.delete(questionKey)) forgetUnsentQuestion(core.tenant, questionKey);
}

/** For a screen that closes, or goes on to another dialog. */
export function giveBackRefused(core: DialogCore) {
  for (const row of core.store.get().items) {
    if (row.kind !== 'question' || row.id || !core.refusedKeys.has(row.key)) continue;
    const { key: questionKey, text: question, local: attachments, quote } = row;
    giveBack(core, { questionKey, question, attachments, quote });
  }
  for (const key of core.refusedKeys) forgetRefused(core, key);
}

const writtenMessage = ({ question, attachments, quote }: Question): OutgoingMessage => ({
  text: question,
  attachments,
  quote: quote ? { text: quote } : null,
});

/** The dialog whose composer gets a question back. One without messages isn't listed, so nobody could open it again. */
function composerOf(core: DialogCore): string | null {
  const { dialog, items } = core.store.get();
  const isListed =
    dialog?.assignment_id ||
    items.some((item) => (item.kind === 'question' ? item.id : item.kind === 'answer'));
  return isListed ? core.dialogId : null;
}
