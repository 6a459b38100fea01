import { useRef } from 'react';
import { useT } from '../i18n/translate';
import { pickerNeedsPress } from '../platform/files/pickers';
import { Sheet } from '../ui/sheet/Sheet';
import { SheetRow } from '../ui/sheet/SheetRow';
import { useTimers } from '../ui/timing/timers';
import type { PickerChoice } from './attachments/pickAttachments';

/** A picker that opens while the sheet's window is still going away may close with it. */
const PICKER_OPEN_DELAY_MS = 150;

type Props = {
  name?: string;
  visible: boolean;
  onHide: () => void;
  onPick: (choice: PickerChoice) => void;
};

/** Asks whether to attach photos or files, and calls `onPick` once a picker can be opened. */
export function AttachSheet({ name = 'chat_attach', visible, onHide, onPick }: Props) {
  const t = useT();
  const timers = useTimers();
  const pendingChoice = useRef<PickerChoice | null>(null);

  function choose(choice: PickerChoice) {
    const isRepeat = pendingChoice.current !== null;
    pendingChoice.current = choice;
    onHide();
    if (pickerNeedsPress && !isRepeat) onPick(choice);
  }

  function closed() {
    const choice = pendingChoice.current;
    pendingChoice.current = null;
    onHide();
    if (choice && !pickerNeedsPress) timers.later(() => onPick(choice), PICKER_OPEN_DELAY_MS);
  }

  return (
    <Sheet name={name} title={t('chat.attachTitle')} visible={visible} onClose={closed}>
      <SheetRow
        label={t('chat.attachPhoto')}
        sub={t('chat.attachPhotoSub')}
        onPress={() => choose('photos')}
      />
      <SheetRow
        label={t('chat.attachFile')}
        sub={t('chat.attachFileSub')}
        onPress={() => choose('files')}
      />
    </Sheet>
  );
}
