/*
 * Lets somebody pick one photo or one document and gives both the same shape, ready to be attached
 * to a memory.
 */
import type { LocalFile } from '@/api/agent/postForm';
import { pickImageAttachments } from '@/composer/attachments/pickAttachments';
import { pickDocuments } from '@/platform/files/pickers';
import { photoUploadName } from '../labels/photoUploadName';

export type MemoryFile = LocalFile & { kind: 'photo' | 'file'; size?: number };

/** Both pickers resolve with null when cancelled. */
export async function pickMemoryPhoto(): Promise<MemoryFile | null> {
  // Asks for one image at most; an empty result ends in null just as a cancelled one does.
  const image = (await pickImageAttachments(1))?.[0];
  return image
    ? { kind: 'photo', uri: image.uri, name: photoUploadName(1, image.mime), size: image.size }
    : null;
}

/**
 * An image chosen through the document picker still counts as a photo, while a file without a mime
 * type counts as a plain file.
 */
export async function pickMemoryDocument(): Promise<MemoryFile | null> {
  const file = (await pickDocuments())?.[0];
  return file ? { ...file, kind: file.mime?.startsWith('image/') ? 'photo' : 'file' } : null;
}
