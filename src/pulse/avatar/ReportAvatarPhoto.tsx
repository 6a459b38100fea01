/*
 * Lets the user pick one image, crop it and pass the result up. The picked image lives in
 * `picked`, which feeds the crop sheet; the sheet answers with the URI of the cropped file, and
 * `read` turns that into base64 for `onChange`.
 */
import { useState } from 'react';
import { useT } from '@/i18n/translate';
import { files } from '@/platform/files/files';
import { pickImages } from '@/platform/files/pickers';
import { Button } from '@/ui/controls/Button';
import { notifyFailed, notifySaveFailed } from '@/ui/feedback/saveFeedback';
import type { CropPhoto } from '@/ui/people/avatarCrop';
import { AvatarCropSheet } from '@/ui/people/AvatarCropSheet';

/** Picks and crops a photo; `onChange` gets the JPEG in base64. */
export function ReportAvatarPhoto({ onChange }: { onChange: (base64: string) => void }) {
  const t = useT();
  const [picked, setPicked] = useState<CropPhoto | null>(null);

  function pick() {
    // A result without a first image becomes null, so no photo reaches the crop sheet.
    pickImages({ limit: 1 }).then(
      (images) => setPicked(images?.[0] ?? null),
      () => notifyFailed(t('common.unexpectedError'), 'bar'),
    );
  }

  // The photo is cleared only after a successful read; a failed one reports the error and leaves
  // `picked` as it was.
  const read = (uri: string) =>
    files.readBase64(uri).then(
      (base64) => {
        onChange(base64);
        setPicked(null);
      },
      (error: unknown) => notifySaveFailed(error),
    );

  return (
    <>
      <Button variant="ghost" label={t('schedule.photo')} onPress={pick} />
      <AvatarCropSheet photo={picked} onClose={() => setPicked(null)} onCropped={read} />
    </>
  );
}
