/*
 * Turns an upload into a row with an icon, an outcome and a time, and into the one-line caption
 * for the row that opens the sheet. The outcome is chosen by going from the stage through the
 * error to the result, and both views take their time from `timeText`.
 */
import { StyleSheet } from 'react-native';
import type { OnecUpload } from '@/api/data/onecUploads';
import { formatSize } from '@/composer/attachments/formatSize';
import { fmtNumber } from '@/i18n/numbers';
import { t } from '@/i18n/translate';
import { useLocalized } from '@/i18n/useLocalized';
import { CheckIcon, ClockIcon, WarnIcon } from '@/ui/icons/icons';
import { GroupRow } from '@/ui/lists/InsetGroup';
import { RainbowSpinner } from '@/ui/motion/RainbowSpinner';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { formatUpdatedAt } from '../status/times';
import { isActiveUpload, stageKey } from './onecUpload';
import type { OnecUploadsHandle } from './useOnecUploads';

export function UploadRow({ upload, compact = false }: { upload: OnecUpload; compact?: boolean }) {
  const text = useLocalized(outcomeText)(upload);
  const time = useLocalized(timeText)(upload);
  // A compact row puts the time before the outcome in the caption. A failed upload keeps the time
  // at the side even there, leaving the caption to the error message.
  const inline = compact && upload.status !== 'failed';
  return (
    <GroupRow
      masked
      label={upload.file_name}
      leading={<UploadIcon upload={upload} />}
      caption={inline && time ? `${time} · ${text}` : text}
    >
      {!inline && <AppText style={styles.time}>{time}</AppText>}
    </GroupRow>
  );
}

function UploadIcon({ upload }: { upload: OnecUpload }) {
  // An active upload spins whatever its exact status. Statuses that are neither active, failed nor
  // done fall through to the clock.
  if (isActiveUpload(upload)) return <RainbowSpinner size={19} />;
  if (upload.status === 'failed') return <WarnIcon size={19} />;
  return upload.status === 'done' ? (
    <CheckIcon size={19} color={colors.ok} />
  ) : (
    <ClockIcon size={19} color={colors.textTertiary} />
  );
}

/** The caption of the row that opens the upload sheet. */
export function uploadsCaption({ sending, latest }: OnecUploadsHandle): string {
  // A running transfer comes before `latest`, which still describes the upload before it.
  if (sending) return t('mng.onec.sendingTitle');
  if (latest?.status === 'done') return t('mng.onec.lastDone', { when: timeText(latest) });
  if (latest?.status === 'failed') return t('mng.onec.lastFailed');
  // Any other status shows its stage, or the general hint where `stageKey` has none.
  return t(stageKey(latest?.status ?? '') ?? 'mng.onec.rowHint');
}

function outcomeText({ status, error, result, size_bytes }: OnecUpload): string {
  const stage = stageKey(status);
  // A status with a stage is still under way, so error and result are not looked at.
  if (stage) return t(stage);
  if (error?.message) return error.message;
  // Without a result the file size is all there is to tell.
  if (!result) return formatSize(size_bytes);
  // Tested before the counts, as an unchanged file is reported as such and not by its numbers.
  // Missing counts below are shown as 0.
  if (result.unchanged) return t('mng.onec.unchanged');
  return t('mng.onec.resultSummary', {
    tables: fmtNumber(result.tables ?? 0),
    records: fmtNumber(result.records ?? 0),
  });
}

function timeText({ finished_at, created_at }: OnecUpload): string {
  // An upload that has not finished shows when it was created; with neither time the text is
  // empty.
  return formatUpdatedAt(finished_at) ?? formatUpdatedAt(created_at) ?? '';
}

const styles = StyleSheet.create({ time: { fontSize: 13, color: colors.textSecondary } });
