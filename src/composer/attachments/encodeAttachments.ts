/*
 * Turns attachments into the named base64 entries of a request. `encodeAttachments` supplies the
 * file reader and its error handling, and `attachmentsToPayload` does the conversion, so that part
 * also works with another reader.
 */
import type { AttachmentPayload } from '@/api/attachmentPayload';
import { unreadableFile } from '@/api/errors';
import { t } from '@/i18n/translate';
import { files } from '@/platform/files/files';
import type { ComposerAttachment } from './attachment';
import { EXT_TO_MIME, mimeFor } from './fileTypes';

export function readAttachmentBase64(uri: string): Promise<string> {
  return files.readBase64(uri);
}

export function attachmentsToPayload(
  attachments: readonly ComposerAttachment[],
  readBase64: (uri: string) => Promise<string>,
): Promise<AttachmentPayload[]> {
  // Reads run side by side, but the result keeps the order of the list. One failed read rejects
  // the whole payload. A photo's number is its place among all items: after one document, the
  // first photo is number 2.
  return Promise.all(
    attachments.map(async (item, index) =>
      item.kind === 'image'
        ? {
            name: t('chat.photoName', { n: index + 1 }),
            mime: item.mime ?? EXT_TO_MIME.jpg,
            data_b64: item.base64 ?? (await readBase64(item.uri)),
          }
        : {
            name: item.name,
            mime: mimeFor(item.name, item.mime),
            data_b64: await readBase64(item.uri),
          },
    ),
  );
}

/** The `attachments` field of an AI request. Rejects when a file can no longer be read. */
export function encodeAttachments(
  attachments: readonly ComposerAttachment[],
): Promise<AttachmentPayload[]> {
  // The handler is attached to each read, so a failure is dealt with per file.
  return attachmentsToPayload(attachments, (uri) =>
    readAttachmentBase64(uri).catch(unreadableFile),
  );
}
