import type { AttachmentPayload } from '@/api/attachmentPayload';
import {
  addAttachments,
  MAX_ATTACHMENT_BYTES,
  type ComposerAttachment,
  type FileAttachment,
} from '@/composer/attachments/attachment';
import { sayPhotoLeftOut, type PickerChoice } from '@/composer/attachments/pickAttachments';
import type { MessageDraft } from '@/composer/message/messageDraft';
import { t } from '@/i18n/translate';
import { pickDocuments, pickImages } from '@/platform/files/pickers';
import { showToast } from '@/ui/feedback/toast';

export const REPORT_ATTACHMENT_LIMIT = MAX_ATTACHMENT_BYTES;

const DOCUMENT_TYPES = [
  'application/pdf',
  'text/csv',
  'text/comma-separated-values',
  'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet',
  'image/png',
  'image/jpeg',
  'image/webp',
];

export function showAttachmentLimit(limit: 'count' | 'size') {
  showToast(t(limit === 'count' ? 'chat.attachLimit' : 'chat.attachSizeLimit'), 'bar', 'error');
}

/** The joined list. Past a limit it shows a toast and gives null: not even the first few are added. */
export function addReportAttachments(current: ComposerAttachment[], added: ComposerAttachment[]) {
  const { list, exceeded } = addAttachments(current, added);
  if (exceeded) showAttachmentLimit(exceeded);
  return exceeded ? null : list;
}

/** Adds what `choose` gives, or nothing when it breaks a limit. */
export function addPicked(
  draft: MessageDraft,
  choose: (limit: number) => Promise<ComposerAttachment[]>,
) {
  return draft.pick(async (limit) => {
    const picked = await choose(limit);
    return addReportAttachments(draft.get().attachments, picked) ? picked : null;
  });
}

/** Pickers may not know a size, so it is checked again on the content; base64 padding counts, as on the service. */
export function isPayloadTooLarge(payload: AttachmentPayload[]): boolean {
  const bytes = payload.reduce(
    (sum, { data_b64 }) => sum + Math.floor((3 * data_b64.length) / 4),
    0,
  );
  return bytes > REPORT_ATTACHMENT_LIMIT;
}

/** Photos come as files too, at the best quality and under their own names: they may end up on a slide. */
export async function pickReportAttachments(
  source: PickerChoice,
  limit: number,
): Promise<FileAttachment[]> {
  const picked =
    source === 'photos'
      ? await pickImages({ limit, onLeftOut: sayPhotoLeftOut })
      : await pickDocuments({
          types: DOCUMENT_TYPES,
          extensions: ['.csv', '.xlsx'],
          multiple: true,
        });
  return (picked ?? []).map(({ uri, name, size, mime }) => ({
    kind: 'file',
    uri,
    name: name || `image-${Date.now()}.png`,
    size,
    mime,
  }));
}
