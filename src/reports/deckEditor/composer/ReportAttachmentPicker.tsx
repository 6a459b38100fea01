import { useEffect, useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { unexpectedErrorMessage } from '../../../api/errors';
import { freeSlots, type ComposerAttachment } from '../../../composer/attachments/attachment';
import type { PickerChoice } from '../../../composer/attachments/useAttachmentList';
import { AttachSheet } from '../../../composer/AttachSheet';
import { ComposerAttachmentButton } from '../../../composer/input/ComposerAttachmentButton';
import { useStableCallback } from '../../../lib/async/stableCallback';
import { notifyFailed } from '../../../ui/feedback/saveFeedback';
import { tap } from '../../../ui/tokens/haptics';
import { addReportAttachments, pickReportAttachments } from './reportAttachments';

type Props = {
  items: ComposerAttachment[];
  onChange: (items: ComposerAttachment[]) => void;
  disabled: boolean;
};

/** The paper clip and its sheet. */
export function ReportAttachmentPicker({ items, onChange, disabled }: Props) {
  const [open, setOpen] = useState(false);
  if (open && disabled) setOpen(false);

  /** A picker that is still open when this moves on is ignored. */
  const generation = useRef(0);
  useEffect(() => () => void (generation.current += 1), [disabled]);

  const add = useStableCallback((picked: ComposerAttachment[]) => {
    const list = addReportAttachments(items, picked);
    if (list) onChange(list);
  });

  const pick = useStableCallback((source: PickerChoice) => {
    if (disabled) return;
    const startedIn = generation.current;
    pickReportAttachments(source, freeSlots(items)).then(
      (picked) => startedIn === generation.current && add(picked),
      () => startedIn === generation.current && notifyFailed(unexpectedErrorMessage(), 'bar'),
    );
  });

  return (
    <>
      <ComposerAttachmentButton
        dark
        disabled={disabled || freeSlots(items) === 0}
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
