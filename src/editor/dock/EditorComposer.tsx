/*
 * Connects the general composer to the change chat: the chat's mode decides whether a text goes
 * out as an answer or as a new request, and the written pin comments decide what may be sent
 * without text. The result of sending goes back to the composer and also clears the editor's added
 * notice.
 */
import type { ComposerAttachment } from '@/composer/attachments/attachment';
import { Composer } from '@/composer/Composer';
import type { ComposerProps } from '@/composer/composerProps';
import { useT } from '@/i18n/translate';
import { AI_EDITOR_PROMPT_MAX } from '../changeChat/prompts';
import type { ChangeChat } from '../changeChat/useDashboardChangeChat';
import { hasText } from '../comments/drafts';
import type { DashEditor } from '../inline/dashEditor';

export type EditorComposerProps = {
  editor: DashEditor;
  chat: ChangeChat;
  /** The open widget, which new requests are about. */
  widgetId?: string;
};

/** Sends a request or an answer, with the pins. The dock and the history sheet each have one over the same draft. */
export function EditorComposer({
  editor,
  chat,
  widgetId,
  ...placement
}: EditorComposerProps & Omit<ComposerProps, 'onSend'>) {
  const t = useT();
  // Drafts without text don't count. With two written comments the badge shows 2, voice input is
  // off and an empty text field can be sent; with none the badge is undefined.
  const comments = editor.comments.state.useSelector(({ drafts }) => drafts.filter(hasText).length);
  const asking = chat.mode === 'asking';
  const request = widgetId ? 'dashEditor.inputWidget' : 'dashEditor.inputAsk';

  async function send(text: string, files: ComposerAttachment[]) {
    // The widget goes only with a new request; an answer is sent without it.
    const accepted = await (asking ? chat.answer(text, files) : chat.start(text, files, widgetId));
    // A request that was not accepted leaves the notice about an added widget in place.
    if (accepted) editor.patch({ added: null });
    return accepted;
  }

  // The placement props are spread last, so a caller can override the values set here, except
  // onSend, which its type leaves out.
  return (
    <Composer
      tone="white"
      draft={chat.draft}
      disabled={chat.busy}
      placeholder={t(
        asking ? 'dashEditor.inputAnswer' : comments > 0 ? 'dashEditor.inputNote' : request,
      )}
      busyPlaceholder={t(chat.isQuestion ? 'dashEditor.busyAnswering' : 'dashEditor.busyEditing')}
      maxChars={AI_EDITOR_PROMPT_MAX}
      extraSendable={comments > 0}
      sendBadge={comments || undefined}
      voice={comments === 0}
      onSend={send}
      onStop={chat.stoppable && !chat.stopping ? chat.stop : undefined}
      {...placement}
    />
  );
}
