/*
 * Shows the user's photo and lets it be replaced or removed. A picked photo goes into state, which
 * opens the crop sheet, and the cropped file is then uploaded. Removal skips the sheet and runs as
 * a single flight that marks the picture busy.
 */
import { useState } from 'react';
import { useT } from '@/i18n/translate';
import { useSingleFlight } from '@/lib/async/useSingleFlight';
import { removeAvatar, saveAvatar, useMe } from '@/session/me';
import { notifySaved, saveWithFeedback } from '@/ui/feedback/saveFeedback';
import type { CropPhoto } from '@/ui/people/avatarCrop';
import { AvatarCropSheet } from '@/ui/people/AvatarCropSheet';
import { ProfileAvatar } from '@/ui/people/ProfileAvatar';
import { EditablePicture } from '../picture/EditablePicture';

/** The user's photo, which a press changes. */
export function ProfilePhoto() {
  const t = useT();
  const { name, email, avatarUrl } = useMe();
  // The photo being cropped; null keeps the crop sheet closed.
  const [picked, setPicked] = useState<CropPhoto | null>(null);
  const [removing, run] = useSingleFlight();

  async function upload(uri: string) {
    // A rejected upload is passed on to the crop sheet: the lines below are skipped, so the photo
    // stays picked and no success is announced.
    await saveAvatar(uri);
    // The sheet may have been closed during a slow upload, and show another photo by now.
    setPicked((shown) => (shown === picked ? null : shown));
    notifySaved(t('profile.photoSaved'));
  }

  // Its failures are reported by saveWithFeedback, unlike those of the upload, which has no such
  // wrapper.
  const remove = () => saveWithFeedback(removeAvatar, { saved: t('profile.photoRemoved') });

  return (
    <>
      <EditablePicture
        label={t('common.profilePhoto')}
        uploadLabel={t('profile.photoUpload')}
        removeLabel={t('profile.photoRemove')}
        failed={t('profile.photoChangeError')}
        hasPicture={avatarUrl !== null}
        busy={removing}
        onPick={setPicked}
        onRemove={() => void run(remove)}
      >
        <ProfileAvatar name={name || email} avatarUrl={avatarUrl} size={96} />
      </EditablePicture>
      <AvatarCropSheet photo={picked} onClose={() => setPicked(null)} onCropped={upload} />
    </>
  );
}
