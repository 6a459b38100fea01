/*
 * Shows the attach button of a draft and the sheet that asks where to pick from. A choice goes
 * through `addPicked`, so the draft supplies the limit and nothing is added when the picked files
 * break one.
 */
import { useState } from 'react';
import { Keyboard } from 'react-native';
import { freeSlots } from '@/composer/attachments/attachment';
import type { PickerChoice } from '@/composer/attachments/pickAttachments';
import { AttachSheet } from '@/composer/AttachSheet';
import { ComposerAttachmentButton } from '@/composer/input/ComposerAttachmentButton';
import { useMessageDraft, type MessageDraft } from '@/composer/message/messageDraft';
import { tap } from '@/ui/tokens/haptics';
import { addPicked, pickReportAttachments } from './reportAttachments';

type Props = { draft: MessageDraft; disabled: boolean };

/** The paper clip and its sheet. */
export function ReportAttachmentPicker({ draft, disabled }: Props) {
  const { attachments } = useMessageDraft(draft);
  const [open, setOpen] = useState(false);
  // Closes the sheet while rendering, so it neither stays up over a disabled composer nor comes
  // back by itself once the composer is enabled again.
  if (open && disabled) setOpen(false);

  function pick(source: PickerChoice) {
    if (!disabled) void addPicked(draft, (limit) => pickReportAttachments(source, limit));
  }

  return (
    <>
      <ComposerAttachmentButton
        dark
        disabled={disabled || freeSlots(attachments) === 0}
        onPress={() => {
          tap();
          Keyboard.dismiss();
          setOpen(true);
        }}
      />
      <AttachSheet
        name="report_attach"
        visible={open}
        onHide={() => setOpen(false)}
        onPick={pick}
      />
    </>
  );
}
