/*
 * Joins the attachment strip, the text input and the picker around one shared draft. Sending goes
 * through `draft.send`, which calls `deliver` to encode the files, check their size and only then
 * hand the message to `onSend`. A false result means that the service doesn't have the message.
 */
import { useEffect, useRef } from 'react';
import type { AttachmentPayload } from '@/api/attachmentPayload';
import { encodeAttachments } from '@/composer/attachments/encodeAttachments';
import { acceptWebFiles } from '@/composer/attachments/webFiles';
import { ComposerInput } from '@/composer/input/ComposerInput';
import type { ComposerInputProps } from '@/composer/input/composerInputProps';
import { useMessageDraft, type MessageDraft } from '@/composer/message/messageDraft';
import type { OutgoingMessage } from '@/composer/message/outgoingMessage';
import { useT } from '@/i18n/translate';
import { ReportAttachmentPicker } from './ReportAttachmentPicker';
import { addPicked, isPayloadTooLarge, showAttachmentLimit } from './reportAttachments';
import { ReportAttachmentStrip } from './ReportAttachmentStrip';

type Props = Pick<ComposerInputProps, 'onFocus' | 'onStop'> & {
  draft: MessageDraft;
  /** Resolves with whether the service has the message. */
  onSend: (message: OutgoingMessage, attachments: AttachmentPayload[]) => Promise<boolean>;
  busy: boolean;
  sendDisabled: boolean;
  /**
   * Stays in `input`, so it also reaches `ComposerInput` through the spread.
   */
  active: boolean;
};

export function ReportEditorComposer({ draft, onSend, busy, sendDisabled, ...input }: Props) {
  const t = useT();
  const { text, attachments, picks, sending } = useMessageDraft(draft);

  const isReady = input.active && !busy;
  // `deliver` goes on after an await, when the `isReady` it closed over may be out of date. The
  // ref gives it the current value, and the cleanup makes that false after an unmount.
  const ready = useRef(isReady);
  useEffect(() => {
    ready.current = isReady;
    return () => void (ready.current = false);
  }, [isReady]);

  async function deliver(message: OutgoingMessage): Promise<boolean> {
    const payload = await encodeAttachments(message.attachments);
    if (isPayloadTooLarge(payload)) {
      showAttachmentLimit('size');
      return false;
    }
    // Encoding takes time, in which the deck may have become busy or the editor may have closed;
    // the message is then not sent.
    return ready.current && onSend(message, payload);
  }

  function send() {
    // Files alone are enough to send; text of nothing but spaces is not.
    const isEmpty = !text.trim() && attachments.length === 0;
    if (isReady && !sendDisabled && !isEmpty) void draft.send(deliver);
  }

  return (
    <>
      <ReportAttachmentStrip
        items={attachments}
        picks={picks}
        disabled={busy || sending}
        onRemove={draft.removeAt}
        onAbandonPick={draft.abandonPick}
      />
      <ComposerInput
        {...input}
        value={text}
        onChange={draft.setText}
        dark
        busy={busy || sending}
        sendDisabled={sendDisabled || picks.length > 0}
        hasAttachments={attachments.length > 0}
        maxLength={4000}
        placeholder={t(busy ? 'reportEditor.busy' : 'reportEditor.placeholder')}
        onSend={send}
        onPasteFiles={(files) => {
          // The limit passed by `addPicked` is ignored here, as it checks the accepted files
          // against the limits afterwards.
          if (isReady && !sending) void addPicked(draft, () => acceptWebFiles(files));
        }}
        attachment={(disabled) => <ReportAttachmentPicker draft={draft} disabled={disabled} />}
      />
    </>
  );
}
