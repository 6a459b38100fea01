import { track } from '@/analytics/analytics';
import { t } from '@/i18n/translate';
import { showToast } from '@/ui/feedback/toast';
import type { ComposerAttachment } from './attachment';
import { bareMime, DOCUMENT_TYPES, EXT_TO_MIME, fileKind, mimeFor } from './fileTypes';

const IMAGE_TYPES: readonly string[] = [EXT_TO_MIME.png, EXT_TO_MIME.jpg, EXT_TO_MIME.webp];

/** An image must not claim another type; a document passes by its extension, as browsers often mistype those. */
export function droppedFileKind(name: string, type: string): ComposerAttachment['kind'] | null {
  const mime = bareMime(type);
  if (IMAGE_TYPES.includes(mimeFor(name, mime))) return 'image';
  return DOCUMENT_TYPES.includes(mime) || fileKind(name) !== 'generic' ? 'file' : null;
}

export function filesToAttachments(files: readonly File[]) {
  const attachments = files.flatMap((file): ComposerAttachment[] => {
    const kind = droppedFileKind(file.name, file.type);
    if (!kind) return [];
    const content = {
      uri: URL.createObjectURL(file),
      size: file.size,
      mime: file.type || undefined,
    };
    return [
      kind === 'image' ? { kind, ...content } : { kind, name: file.name || 'file', ...content },
    ];
  });
  return { attachments, rejected: files.length - attachments.length };
}

/** The attachable ones of the files pasted or dropped in a browser; one toast covers all the others. */
export function acceptWebFiles(files: readonly File[]): ComposerAttachment[] {
  const { attachments, rejected } = filesToAttachments(files);
  if (rejected > 0) showToast(t('chat.dropUnsupported'), 'bar', 'error');
  trackAttachmentsAdded(attachments);
  return attachments;
}

export function trackAttachmentsAdded(attachments: readonly ComposerAttachment[]) {
  const photos = attachments.filter(({ kind }) => kind === 'image').length;
  const others = attachments.length - photos;
  if (photos > 0) track('chat_attachment_added', { kind: 'photo', count: photos });
  if (others > 0) track('chat_attachment_added', { kind: 'file', count: others });
}
