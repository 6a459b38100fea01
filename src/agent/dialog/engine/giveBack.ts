import { forgetUnsentQuestion, keepUnsentQuestion } from '../../stores/unsentQuestions';
import type { DialogCore } from './dialogCore';
import type { AgentAskRequest } from './dialogItems';

type Question = Pick<AgentAskRequest, 'questionKey' | 'question' | 'attachments'>;

/** Returns a question that the service never took to the composer in which it can be sent again. */
export function giveBack(core: DialogCore, question: Question) {
  keep(core, question, false);
}

/** Stores a question that is only in this screen's memory, so that it is given back after a restart. */
export function holdQuestion(core: DialogCore, question: Question) {
  keep(core, question, true);
}

/** Holds a question for as long as its failure is the last row. */
export function holdFailed(core: DialogCore, question: Question) {
  core.failedKey = question.questionKey;
  holdQuestion(core, question);
}

export function forgetFailed(core: DialogCore) {
  if (core.failedKey) forgetUnsentQuestion(core.tenant, core.failedKey);
  core.failedKey = null;
}

/** For a screen that closes while its last question still shows a failure. */
export function giveBackFailed(core: DialogCore) {
  forgetFailed(core);
  const [row, failure] = core.store.get().items.slice(-2);
  if (failure?.kind === 'failure' && row?.kind === 'question' && !row.id)
    giveBack(core, { questionKey: row.key, question: row.text, attachments: row.local });
}

function keep(core: DialogCore, { questionKey, question, attachments }: Question, isHeld: boolean) {
  const { dialog, items } = core.store.get();
  // A dialog without messages isn't listed, so nobody could open it again.
  const isListed =
    dialog?.assignment_id ||
    items.some((item) => (item.kind === 'question' ? item.id : item.kind === 'answer'));
  keepUnsentQuestion(core.tenant, {
    id: questionKey,
    dialogId: isListed ? core.dialogId : null,
    text: question,
    attachments,
    isHeld,
  });
}
