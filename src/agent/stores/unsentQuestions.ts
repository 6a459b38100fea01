import type { ComposerAttachment } from '../../composer/attachments/attachment';
import { useStableCallback } from '../../lib/async/stableCallback';
import { createSessionStore } from '../../lib/state/sessionReset';
import { chatTenantKey, type ChatTenant } from '../../session/chatTenant';

export type UnsentQuestion = {
  tenant: ChatTenant;
  /** Whose composer gets it back; null for the home's. */
  dialogId: string | null;
  text: string;
  attachments: ComposerAttachment[];
};

const waiting = createSessionStore<readonly UnsentQuestion[]>([]);

/** Keeps a question that never reached the service, and whose screen has gone, until its composer is mounted. */
export function keepUnsentQuestion(question: UnsentQuestion): void {
  waiting.set([...waiting.get(), question]);
}

export function takeUnsentQuestions(tenant: ChatTenant, dialogId: string | null) {
  const taken = waiting
    .get()
    .filter(
      (one) => one.dialogId === dialogId && chatTenantKey(one.tenant) === chatTenantKey(tenant),
    );
  if (taken.length > 0) waiting.set(waiting.get().filter((one) => !taken.includes(one)));
  return taken;
}

/** An `attachmentSource` that puts unsent questions back into a composer. `append` adds to what is typed there. */
export function useUnsentQuestions(
  tenant: ChatTenant,
  dialogId: string | null,
  append: (text: string) => void,
) {
  const appendText = useStableCallback(append);
  return (attach: (attachments: ComposerAttachment[]) => void) => {
    function restore() {
      const taken = takeUnsentQuestions(tenant, dialogId);
      if (taken.length === 0) return;
      appendText(taken.map(({ text }) => text).join('\n'));
      attach(taken.flatMap(({ attachments }) => attachments));
    }
    restore();
    return waiting.subscribe(restore);
  };
}
