import { Keyboard } from 'react-native';
import { files } from '@/platform/files/files';
import { previewFile, shareFile } from '@/platform/files/openFile';
import { extForMime, hasKnownExtension, shareUti } from '../attachments/fileTypes';
import { createPrivateFileCache } from './privateFileCache';

/** A file on this device, or one on our API with the key that it is cached under. */
export type FileSource = { uri: string } | { remote: { key: readonly string[]; url: string } };

export const ATTACHMENT_FOLDER = 'attachment-preview-v1';

export const attachmentFileCache = createPrivateFileCache(ATTACHMENT_FOLDER);

/** A safe file name with an extension: viewers go by it. */
export function previewFileName(name: string, mime?: string): string {
  const safe = /^\.*$/.test(name) ? 'attachment' : name.replace(/[/\\]/g, '_');
  const ext = extForMime(mime);
  return ext && !hasKnownExtension(safe) ? `${safe}.${ext}` : safe;
}

export function loadRemoteAttachment(file: {
  key: readonly string[];
  url: string;
  name: string;
  mime?: string;
}): Promise<string> {
  return attachmentFileCache.load(file.key, previewFileName(file.name, file.mime), file.url);
}

/** The URI itself when it has a known extension, else that of a copy named by `previewFileName`. */
export async function ensureLocalPreviewUri(uri: string, name: string, mime?: string) {
  const lastSegment = uri.split(/[?#]/)[0]?.split('/').at(-1) ?? '';
  if (hasKnownExtension(lastSegment)) return uri;
  const folder = files.join(files.sessionDir(ATTACHMENT_FOLDER), 'local', djb2(uri));
  const copy = files.join(folder, previewFileName(name, mime));
  await files.copy(uri, copy);
  return files.loadableUri(copy);
}

export function prepareAttachmentFile(source: FileSource, name: string, mime?: string) {
  Keyboard.dismiss();
  return 'remote' in source
    ? loadRemoteAttachment({ ...source.remote, name, mime })
    : ensureLocalPreviewUri(source.uri, name, mime);
}

/** Shows the file in a viewer, or offers the share sheet when there is none for it. */
export async function presentAttachmentFile(
  uri: string,
  name: string,
  mime: string,
  isCurrent: () => boolean = () => true,
): Promise<void> {
  if (!isCurrent() || (await previewFile(uri, mime))) return;
  await shareAttachmentFile(uri, name, mime, isCurrent);
}

export async function shareAttachmentFile(
  uri: string,
  name: string,
  mime: string,
  isCurrent: () => boolean = () => true,
): Promise<void> {
  if (!isCurrent()) return;
  await shareFile(uri, { name: previewFileName(name, mime), mime, uti: shareUti(mime) });
}

function djb2(text: string): string {
  let hash = 5381;
  for (let i = 0; i < text.length; i++) hash = (hash * 33 + text.charCodeAt(i)) | 0;
  return (hash >>> 0).toString(16);
}
