import { keepUnsentQuestion } from '../../stores/unsentQuestions';
import type { DialogCore } from './dialogCore';
import type { QuestionItem } from './dialogItems';

/** Returns a question that the service never took to the composer in which it can be sent again. */
export function giveBack(core: DialogCore, { text, local }: Pick<QuestionItem, 'text' | 'local'>) {
  const { dialog, items } = core.store.get();
  // A dialog without messages isn't listed, so nobody could open it again.
  const isListed =
    dialog?.assignment_id ||
    items.some((item) => (item.kind === 'question' ? item.id : item.kind === 'answer'));
  keepUnsentQuestion({
    tenant: core.tenant,
    dialogId: isListed ? core.dialogId : null,
    text,
    attachments: local,
  });
}

/** For a screen that closes while its last question still shows a failure. */
export function giveBackFailed(core: DialogCore) {
  const [question, failure] = core.store.get().items.slice(-2);
  if (failure?.kind === 'failure' && question?.kind === 'question' && !question.id)
    giveBack(core, question);
}
