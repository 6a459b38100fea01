import { id, listOf, listOrEmpty, orNull, shape, string } from '../../api/reply';
import type { ComposerAttachment } from '../../composer/attachments/attachment';
import { useStableCallback } from '../../lib/async/stableCallback';
import { files } from '../../platform/files/files';
import { createPersistedFamily } from '../../platform/storage/persisted';
import { chatTenantKey, type ChatTenant } from '../../session/chatTenant';

/** A question that has not reached the service, nor the record of a pending job. */
export type UnsentQuestion = {
  id: string;
  /** Whose composer gets it back; null for the home's. */
  dialogId: string | null;
  text: string;
  attachments: ComposerAttachment[];
  /** An upload or a failure row still has it, so no composer gets it, unless the app restarts. */
  isHeld: boolean;
};

const NONE: readonly UnsentQuestion[] = [];

const readAttachment = shape<ComposerAttachment>({ uri: string });

const readQuestion = shape<UnsentQuestion>({
  id,
  dialogId: orNull(string),
  text: string,
  attachments: (stored) => (files.survivesRestart ? listOrEmpty(readAttachment)(stored) : []),
  isHeld: () => false,
});

const questionsOf = createPersistedFamily(
  (tenantKey) => `pelmora.agent.unsentQuestions.v1:${tenantKey}`,
  { lifetime: 'session', fallback: NONE, parse: listOf(readQuestion) },
);

/** Stores a question, in place of one with its id, until its composer takes it. */
export function keepUnsentQuestion(tenant: ChatTenant, question: UnsentQuestion): void {
  // A photo's content is too large for the key-value store, and is uploaded from its file.
  const attachments = question.attachments.map((one) =>
    one.kind === 'image' ? { ...one, base64: undefined } : one,
  );
  void questionsOf(chatTenantKey(tenant)).update((list) => [
    ...list.filter((other) => other.id !== question.id),
    { ...question, attachments },
  ]);
}

export function forgetUnsentQuestion(tenant: ChatTenant, questionId: string): void {
  forgetAll(tenant, [questionId]);
}

export function takeUnsentQuestions(tenant: ChatTenant, dialogId: string | null) {
  const taken = questionsOf(chatTenantKey(tenant))
    .get()
    .filter((one) => one.dialogId === dialogId && !one.isHeld);
  const ids = taken.map((one) => one.id);
  if (ids.length > 0) forgetAll(tenant, ids);
  return taken;
}

function forgetAll(tenant: ChatTenant, ids: string[]) {
  void questionsOf(chatTenantKey(tenant)).update((list) => {
    const rest = list.filter((one) => !ids.includes(one.id));
    return rest.length > 0 ? rest : NONE;
  });
}

/** An `attachmentSource` that puts unsent questions back into a composer. `append` adds to what is typed there. */
export function useUnsentQuestions(
  tenant: ChatTenant,
  dialogId: string | null,
  append: (text: string) => void,
) {
  const appendText = useStableCallback(append);
  return (attach: (attachments: ComposerAttachment[]) => void) => {
    const questions = questionsOf(chatTenantKey(tenant));
    function restore() {
      const taken = takeUnsentQuestions(tenant, dialogId);
      if (taken.length === 0) return;
      appendText(taken.map(({ text }) => text).join('\n'));
      attach(taken.flatMap(({ attachments }) => attachments));
    }
    restore();
    void questions.load();
    return questions.subscribe(restore);
  };
}
