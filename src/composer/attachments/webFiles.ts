import { track } from '@/analytics/analytics';
import { t } from '@/i18n/translate';
import { openBlob } from '@/platform/files/localBlobs';
import { redrawFiles } from '@/platform/files/pickedImage';
import { showToast } from '@/ui/feedback/toast';
import type { ComposerAttachment } from './attachment';
import { bareMime, DOCUMENT_TYPES, EXT_TO_MIME, fileKind, mimeFor } from './fileTypes';
import { asAttachment, PHOTO_OPTIONS } from './pickAttachments';

const IMAGE_TYPES: readonly string[] = [EXT_TO_MIME.png, EXT_TO_MIME.jpg, EXT_TO_MIME.webp];

/** An image must not claim another type; a document passes by its extension, as browsers often mistype those. */
export function droppedFileKind(name: string, type: string): ComposerAttachment['kind'] | null {
  const mime = bareMime(type);
  if (IMAGE_TYPES.includes(mimeFor(name, mime))) return 'image';
  return DOCUMENT_TYPES.includes(mime) || fileKind(name) !== 'generic' ? 'file' : null;
}

/** The attachable ones of the files pasted or dropped in a browser; one toast covers all the others. */
export async function acceptWebFiles(files: readonly File[]): Promise<ComposerAttachment[]> {
  const attachments: ComposerAttachment[] = [];
  let isUnreadable = false;
  for (const file of files) {
    const kind = droppedFileKind(file.name, file.type);
    if (kind === 'image') {
      // One that can't be drawn must not take the others with it.
      const photos = await redrawFiles([file], PHOTO_OPTIONS).catch(() => []);
      isUnreadable ||= photos.length === 0;
      attachments.push(...photos.map(asAttachment));
    } else if (kind) {
      const { name, size, type } = file;
      const uri = openBlob(file);
      attachments.push({ kind, uri, name: name || 'file', size, mime: type || undefined });
    }
  }
  if (attachments.length < files.length) {
    const reason = isUnreadable ? 'chat.errAttachmentBroken' : 'chat.dropUnsupported';
    showToast(t(reason), 'bar', 'error');
  }
  return attachments;
}

export function trackAttachmentsAdded(attachments: readonly ComposerAttachment[]) {
  const photos = attachments.filter(({ kind }) => kind === 'image').length;
  const others = attachments.length - photos;
  if (photos > 0) track('chat_attachment_added', { kind: 'photo', count: photos });
  if (others > 0) track('chat_attachment_added', { kind: 'file', count: others });
}
