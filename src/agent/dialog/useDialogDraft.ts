import { useEffect, useEffectEvent, useLayoutEffect, useState } from 'react';
import { createMessageDraft } from '@/composer/message/messageDraft';
import { EMPTY_MESSAGE } from '@/composer/message/outgoingMessage';
import type { RouteParams } from '@/lib/routes';
import { sessionGuard } from '@/lib/state/sessionReset';
import type { ChatTenant } from '@/session/chatTenant';
import { agentDraft, useRestoredDrafts } from '../stores/agentDrafts';

/** The message being written in this dialog, and what the rest of the screen puts into it. */
export function useDialogDraft(
  tenant: ChatTenant,
  params: RouteParams['agent-dialog'],
  dialogId = params.dialogId,
) {
  useRestoredDrafts(tenant);
  const { assignmentId, question, attachments, resume } = params;
  const isBlank = !(dialogId || assignmentId || question || attachments?.length || resume);
  const [newDialogDraft] = useState(() => suggestedDraft(params.draft));
  const draft = dialogId ? agentDraft(tenant, dialogId) : newDialogDraft;
  const [focusRequest, setFocusRequest] = useState(params.draft || isBlank ? 1 : 0);
  const focus = () => setFocusRequest((count) => count + 1);

  // Something may have been written before the dialog existed: an assignment's begins with its first report, and one
  // that could not be created with a retry.
  useLayoutEffect(() => {
    if (draft === newDialogDraft) return undefined;
    const move = () => {
      const written = newDialogDraft.get();
      if (written === EMPTY_MESSAGE) return;
      newDialogDraft.accept(written);
      draft.giveBack(written);
    };
    move();
    return newDialogDraft.subscribe(move);
  }, [draft, newDialogDraft]);

  // Nobody could open this dialog again, so the home's composer gets what was written in it.
  const keepWritten = useEffectEvent(() => {
    if (!dialogId && draft.hasOwnWords()) agentDraft(tenant, null).giveBack(draft.get());
  });
  const [isSameSession] = useState(sessionGuard);
  useEffect(() => () => void (isSameSession() && keepWritten()), [isSameSession]);

  return {
    draft,
    focusRequest,
    setQuote(fragment: string) {
      const text = fragment.trim();
      draft.setQuote(text ? { text } : null);
      focus();
    },
    compose(text: string) {
      draft.suggest(text);
      focus();
    },
    /** For a text that could not be sent from elsewhere on the screen. */
    giveBack(text: string) {
      draft.giveBack({ ...EMPTY_MESSAGE, text });
      focus();
    },
  };
}

function suggestedDraft(text = '') {
  const draft = createMessageDraft();
  draft.suggest(text);
  return draft;
}
