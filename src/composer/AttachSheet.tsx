/*
 * Offers photos or files in a sheet. Pressing a row hides the sheet and gives the follow-up hook a
 * callback that passes the choice to `onPick`. The hook also hears when the sheet reports its
 * close.
 */
import { useT } from '@/i18n/translate';
import { usePickerFollowUp } from '@/ui/sheet/pickerFollowUp';
import { Sheet } from '@/ui/sheet/Sheet';
import { SheetRow } from '@/ui/sheet/SheetRow';
import type { PickerChoice } from './attachments/pickAttachments';

type Props = {
  name?: string;
  visible: boolean;
  onHide: () => void;
  onPick: (choice: PickerChoice) => void;
};

/** Asks whether to attach photos or files, and calls `onPick` once a picker can be opened. */
export function AttachSheet({ name = 'chat_attach', visible, onHide, onPick }: Props) {
  const t = useT();
  const picker = usePickerFollowUp();

  // Hides the sheet before it registers the pick. `onPick` is not called here but by the hook,
  // through the callback.
  function choose(choice: PickerChoice) {
    onHide();
    picker.choose(() => onPick(choice));
  }

  // Hides here too, since a sheet can close without a choice.
  function closed() {
    onHide();
    picker.closed();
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
