import type { AttachmentPayload } from '@/api/attachmentPayload';
import { files } from '@/platform/files/files';
import type { ComposerAttachment } from './attachment';

/** Makes files again of what `encodeAttachments` gave, for a message of an earlier run. `id` tells it from others. */
export function decodeAttachments(
  id: string,
  payload: readonly AttachmentPayload[],
): Promise<ComposerAttachment[]> {
  return Promise.all(
    payload.map(async ({ name, mime, data_b64 }, index): Promise<ComposerAttachment> => {
      const path = files.join(files.sessionDir('returned-attachments'), id, `${index}`, name);
      await files.writeBase64(path, data_b64);
      const uri = files.loadableUri(path);
      const size = Math.floor((data_b64.length * 3) / 4);
      return mime.startsWith('image/')
        ? { kind: 'image', uri, size, mime }
        : { kind: 'file', uri, size, mime, name };
    }),
  );
}
