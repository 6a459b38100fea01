import { useEffect, useRef, useState } from 'react';
import type { AttachmentPayload } from '../../../api/attachmentPayload';
import { unexpectedErrorMessage } from '../../../api/errors';
import type { ComposerAttachment } from '../../../composer/attachments/attachment';
import { encodeAttachments } from '../../../composer/attachments/encodeAttachments';
import { acceptWebFiles } from '../../../composer/attachments/webFiles';
import { ComposerInput } from '../../../composer/input/ComposerInput';
import type { ComposerInputProps } from '../../../composer/input/composerInputProps';
import { useT } from '../../../i18n/translate';
import { sameJson } from '../../../lib/state/store';
import { notifyFailed } from '../../../ui/feedback/saveFeedback';
import { tap } from '../../../ui/tokens/haptics';
import { ReportAttachmentPicker } from './ReportAttachmentPicker';
import { addReportAttachments, isPayloadTooLarge, showAttachmentLimit } from './reportAttachments';
import { ReportAttachmentStrip } from './ReportAttachmentStrip';

type Props = Pick<ComposerInputProps, 'value' | 'onChange' | 'onFocus' | 'onStop'> & {
  /** The owner sends the text that it holds. False keeps the attachments. */
  onSend: (attachments: AttachmentPayload[]) => Promise<boolean>;
  busy: boolean;
  sendDisabled: boolean;
  active: boolean;
  /** The files of the last request that the service is known to have, even if its send failed. */
  acknowledgedAttachments: AttachmentPayload[] | null;
};

export function ReportEditorComposer({ onSend, busy, acknowledgedAttachments, ...input }: Props) {
  const t = useT();
  const [items, setItems] = useState<ComposerAttachment[]>([]);
  const [sending, setSending] = useState(false);
  const locked = useRef(false);
  const lastSent = useRef<{ items: ComposerAttachment[]; payload: AttachmentPayload[] } | null>(
    null,
  );

  const isReady = input.active && !busy;
  /** Null once unmounted. */
  const ready = useRef<boolean | null>(isReady);
  useEffect(() => {
    ready.current = isReady;
    return () => void (ready.current = null);
  }, [isReady]);

  useEffect(() => {
    const sent = lastSent.current;
    if (!sent || !sameJson(sent.payload, acknowledgedAttachments)) return;
    lastSent.current = null;
    // A list that the user has changed since belongs to the next request.
    setItems((current) => (current === sent.items ? [] : current));
  }, [acknowledgedAttachments]);

  async function handOver() {
    const payload = await encodeAttachments(items);
    if (isPayloadTooLarge(payload)) return showAttachmentLimit('size');
    if (!ready.current) return;
    lastSent.current = { items, payload };
    if (await onSend(payload)) setItems([]);
  }

  function sendMessage() {
    const isEmpty = !input.value.trim() && items.length === 0;
    if (locked.current || !isReady || input.sendDisabled || isEmpty) return;
    tap();
    locked.current = true;
    setSending(true);
    void handOver()
      .catch(() => ready.current !== null && notifyFailed(unexpectedErrorMessage(), 'bar'))
      .finally(() => {
        locked.current = false;
        setSending(false);
      });
  }

  return (
    <>
      <ReportAttachmentStrip
        items={items}
        disabled={busy || sending}
        onRemove={(place) => setItems(items.filter((_, other) => other !== place))}
      />
      <ComposerInput
        {...input}
        dark
        busy={busy || sending}
        hasAttachments={items.length > 0}
        maxLength={4000}
        placeholder={t(busy ? 'reportEditor.busy' : 'reportEditor.placeholder')}
        onSend={sendMessage}
        onPasteFiles={(files) => {
          if (isReady && !sending)
            setItems(addReportAttachments(items, acceptWebFiles(files)) ?? items);
        }}
        attachment={(disabled) => (
          <ReportAttachmentPicker items={items} onChange={setItems} disabled={disabled} />
        )}
      />
    </>
  );
}
