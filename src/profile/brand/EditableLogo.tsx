/*
 * Connects the picture control to the requests that store and remove an organisation's logo. Both
 * go through the same `run`, so they share one `busy` flag, and each shows its own text on
 * success.
 */
import { useT } from '@/i18n/translate';
import { useSingleFlight } from '@/lib/async/useSingleFlight';
import { removeOrgLogo, saveOrgLogo, type Org } from '@/session/organisations';
import { saveWithFeedback } from '@/ui/feedback/saveFeedback';
import { EditablePicture } from '../picture/EditablePicture';
import { OrgLogo } from './OrgLogo';

/** An organisation's logo, which a press changes at once. It isn't cropped: a square would cut a wide one. */
export function EditableLogo({ org }: { org: Org }) {
  const t = useT();
  const [busy, run] = useSingleFlight();
  // The same text goes to the picture control and to both requests, so a failure reads alike
  // wherever it happens.
  const failed = t('org.brand.error');

  // `hasPicture` follows the stored address: a missing and an empty one both count as no picture.
  return (
    <EditablePicture
      label={t('org.brand.logo')}
      uploadLabel={t('org.brand.uploadNew')}
      removeLabel={t('org.brand.remove')}
      failed={failed}
      hasPicture={Boolean(org.logoUrl)}
      busy={busy}
      onPick={(image) =>
        void run(() =>
          saveWithFeedback(() => saveOrgLogo(org.id, image.uri), {
            saved: t('org.brand.savedToast'),
            failed,
          }),
        )
      }
      onRemove={() =>
        void run(() =>
          saveWithFeedback(() => removeOrgLogo(org.id), {
            saved: t('org.brand.removedToast'),
            failed,
          }),
        )
      }
    >
      <OrgLogo org={org} size={96} />
    </EditablePicture>
  );
}
