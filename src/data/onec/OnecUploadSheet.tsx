/*
 * Lets the user pick a file and send it, and shows the running transfer, the latest upload and the
 * earlier ones. The upload state lives in the `uploads` handle from outside; the sheet itself
 * holds nothing but whether the picker is open. A picked file is checked against the limit,
 * uploaded, and its local copy then removed.
 */
import { useState } from 'react';
import { formatSize } from '@/composer/attachments/formatSize';
import { t as translate, useT } from '@/i18n/translate';
import { useLocalized } from '@/i18n/useLocalized';
import { files } from '@/platform/files/files';
import { pickDocuments } from '@/platform/files/pickers';
import type { PickedDocument } from '@/platform/files/pickers.types';
import { Button } from '@/ui/controls/Button';
import { ProgressBar } from '@/ui/feedback/ProgressBar';
import { notifyFailed, saveWithFeedback } from '@/ui/feedback/saveFeedback';
import { GroupFooter, GroupLabel, GroupRow } from '@/ui/lists/InsetGroup';
import { RowGroup } from '@/ui/lists/RowGroup';
import { BindingSheet, type BindingSheetProps } from '../layout/BindingSheet';
import { WarningNote } from '../layout/notices';
import { checkFile, wholeMegabytes } from './onecUpload';
import { UploadRow } from './UploadRow';
import type { OnecSending, OnecUploadsHandle } from './useOnecUploads';

/**
 * `as const` keeps the literal keys, which `t` can then check.
 */
const STEPS = ['mng.onec.howStep1', 'mng.onec.howStep2', 'mng.onec.howStep3'] as const;

/** May be closed at any time: an upload goes on without it. */
export function OnecUploadSheet(props: BindingSheetProps & { uploads: OnecUploadsHandle }) {
  const { state, sending, latest, processing, upload } = props.uploads;
  const t = useT();
  const [picking, setPicking] = useState(false);
  // Null stands both for a state that has not arrived and for a server without a limit.
  const maxBytes = state?.max_bytes ?? null;
  // The latest upload has its own section and is left out here, except while sending, when that
  // section is hidden and the item would vanish from the sheet. The comparison is by identity, so
  // `latest` must be the very object from `state.items`.
  const earlier = state?.items.filter((item) => item !== latest || sending) ?? [];
  // Warnings are shown for a finished upload alone; any other status gives an empty list.
  const warnings = (latest?.status === 'done' && latest.result?.warnings) || [];

  async function choose() {
    setPicking(true);
    const picked = await saveWithFeedback(() => pickDocuments(), {
      failed: t('mng.onec.pickFailed'),
    });
    // Ends before the transfer starts: the button's own spinner covers just the picker, and
    // `processing` has to block the button from then on.
    setPicking(false);
    // Covers a failed pick and one without a document. Of several documents the first is taken.
    const file = picked.ok && picked.value?.[0];
    if (file) await sendFile(file, maxBytes, upload);
  }

  // The button waits for `state`, because without it the size limit is not yet known.
  return (
    <BindingSheet
      of={props}
      name="source_onec_upload"
      title={t('mng.onec.title')}
      footer={
        <Button
          label={t(processing && !picking ? 'mng.onec.busy' : 'mng.onec.choose')}
          disabled={processing || !state}
          loading={picking}
          onPress={choose}
        />
      }
    >
      <GroupLabel>{t('mng.onec.howTitle')}</GroupLabel>
      <RowGroup>
        {STEPS.map((step) => (
          <GroupRow key={step} label={t(step)} />
        ))}
      </RowGroup>
      <GroupFooter>
        {maxBytes === null
          ? t('mng.onec.noLimit')
          : t('mng.onec.limit', { mb: wholeMegabytes(maxBytes) })}
      </GroupFooter>
      {sending && <Sending {...sending} />}
      {latest && !sending && (
        <>
          <GroupLabel>{t('mng.onec.lastTitle')}</GroupLabel>
          <RowGroup>
            <UploadRow upload={latest} />
          </RowGroup>
          {warnings.map(({ message }, index) => (
            <WarningNote key={index} text={message} />
          ))}
        </>
      )}
      {earlier.length > 0 && (
        <>
          <GroupLabel>{t('mng.onec.historyTitle')}</GroupLabel>
          <RowGroup>
            {earlier.map((item) => (
              <UploadRow key={item.id} compact upload={item} />
            ))}
          </RowGroup>
        </>
      )}
    </BindingSheet>
  );
}

/**
 * Both the refused and the uploaded file end at the removal. It has to come after the awaited
 * upload, which still needs the file, and its own failure is ignored, since the outcome has been
 * reported by then.
 */
async function sendFile(
  file: PickedDocument,
  maxBytes: number | null,
  upload: OnecUploadsHandle['upload'],
) {
  const fault = checkFile(file, maxBytes);
  // The fault code is part of the translation key, so a new fault from `checkFile` needs a text
  // under `mng.onec.err`. The 0 stands in when there is no limit to name.
  if (fault)
    notifyFailed(translate(`mng.onec.err.${fault}`, { mb: wholeMegabytes(maxBytes ?? 0) }));
  else
    await saveWithFeedback(() => upload(file), {
      saved: translate('mng.onec.accepted'),
      failed: translate('mng.onec.uploadFailed'),
    });
  // The picker's copy may take gigabytes.
  await files.remove(file.uri).catch(() => {});
}

/**
 * A total of 0 means that the size is not known yet: the caption says so and the bar stays at 0
 * instead of dividing by zero. With 30 of 120 bytes sent, the bar stands at 25.
 */
function Sending({ name, sent, total }: OnecSending) {
  const t = useT();
  const size = useLocalized(formatSize);
  return (
    <>
      <GroupLabel>{t('mng.onec.sendingTitle')}</GroupLabel>
      <RowGroup>
        <GroupRow
          masked
          label={name}
          caption={total > 0 ? `${size(sent) || 0} / ${size(total)}` : t('mng.onec.sendingPrepare')}
          below={
            <ProgressBar
              label={t('mng.onec.sendingTitle')}
              percent={total > 0 ? (sent / total) * 100 : 0}
            />
          }
        />
      </RowGroup>
    </>
  );
}
