/*
 * Turns what the photo and document pickers return into composer attachments tagged with a `kind`.
 * A null from a picker passes straight through, so a caller can tell a cancelled pick from an
 * empty one. The photo options and `asAttachment` are also used for pasted and dropped images,
 * which keeps both routes alike.
 */
import { t } from '@/i18n/translate';
import { pickDocuments, pickImages } from '@/platform/files/pickers';
import type { PickedImage } from '@/platform/files/pickers.types';
import { notifyFailed } from '@/ui/feedback/saveFeedback';
import type { ComposerAttachment, FileAttachment, ImageAttachment } from './attachment';
import { DOCUMENT_EXTENSIONS, DOCUMENT_TYPES, imageMimeOf } from './fileTypes';

export type PickerChoice = 'photos' | 'files';

/** How photos come into a message. */
export const PHOTO_OPTIONS = { quality: 0.85, base64: true };

export const sayPhotoLeftOut = () => notifyFailed(t('chat.errAttachmentBroken'), 'bar');

/** Null when the user cancels. A browser may return more than `limit`. */
export async function pickImageAttachments(limit: number): Promise<ImageAttachment[] | null> {
  const images = await pickImages({ limit, ...PHOTO_OPTIONS, onLeftOut: sayPhotoLeftOut });
  // An empty array is truthy, so it stays an empty array; only null skips the mapping.
  return images && images.map(asAttachment);
}

export function asAttachment(image: PickedImage): ImageAttachment {
  // `mime` comes after the spread so that the computed type replaces the picker's own.
  return { ...image, kind: 'image', mime: imageMimeOf(image.base64, image.mime) };
}

/** PDF, CSV and Excel files; null when the user cancels. */
export async function pickFileAttachments(): Promise<FileAttachment[] | null> {
  const documents = await pickDocuments({
    types: DOCUMENT_TYPES,
    extensions: DOCUMENT_EXTENSIONS,
    multiple: true,
  });
  return documents && documents.map((document) => ({ ...document, kind: 'file' }));
}

export function pickAttachments(
  choice: PickerChoice,
  limit: number,
): Promise<ComposerAttachment[] | null> {
  // `limit` reaches just the photo picker, so a document pick can return more than the free slots.
  return choice === 'photos' ? pickImageAttachments(limit) : pickFileAttachments();
}
