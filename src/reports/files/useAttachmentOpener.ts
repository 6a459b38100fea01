import { useEffect, useRef, useState } from 'react';
import type { NotificationAttachment } from '@/api/assistant/reports';
import { presentAttachmentFile, shareAttachmentFile } from '@/composer/files/attachmentFiles';
import { t } from '@/i18n/translate';
import { notifyFailed } from '@/ui/feedback/saveFeedback';
import { tap } from '@/ui/tokens/haptics';
import { loadPresentationPdf } from './presentationFiles';

/** Previews or shares the files of one notification, one at a time. */
export function useAttachmentOpener(itemId: string | undefined) {
  const [busyId, setBusyId] = useState<string | null>(null);
  const opening = useRef(false);
  /** Moves on whenever the user leaves the notification; what was started before then ends silently. */
  const visit = useRef(0);

  function abandon() {
    visit.current += 1;
  }
  useEffect(() => abandon, [itemId]);

  function open(attachment: NotificationAttachment, share = false) {
    if (opening.current) return;
    opening.current = true;
    const startedIn = visit.current;
    const isCurrent = () => visit.current === startedIn;
    const handOver = share ? shareAttachmentFile : presentAttachmentFile;
    tap();
    setBusyId(attachment.id);

    loadPresentationPdf(attachment)
      // Not after the share sheet: it resolves only once the user is back.
      .finally(() => {
        opening.current = false;
        setBusyId(null);
      })
      .then((uri) => handOver(uri, attachment.filename, attachment.mime, isCurrent))
      .catch(() => {
        if (isCurrent()) notifyFailed(t('notif.presentationFileError'), 'bar');
      });
  }

  return { busyId, open, abandon };
}
