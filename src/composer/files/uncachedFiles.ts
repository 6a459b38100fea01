import { files } from '@/platform/files/files';
import { pathSegment } from '@/platform/files/pathSegment';
import { ATTACHMENT_FOLDER, presentAttachmentFile, shareAttachmentFile } from './attachmentFiles';
import { downloadPrivateResource, type DownloadHeaders, type DownloadOps } from './privateDownload';

type ServerFile = { id: string; filename: string; mime: string };
type Options = { ops?: DownloadOps; canPresent?: () => boolean };

export function cacheFilename({ id, filename }: Pick<ServerFile, 'id' | 'filename'>): string {
  return pathSegment(`${id.slice(0, 8)}-${filename}`);
}

/**
 * Downloads the file again, however recent the last copy, and shows it.
 *
 * @public Every screen opens its files through the cache of `attachmentFiles`.
 */
export async function downloadAndPreview(
  file: ServerFile,
  url: string,
  headers: DownloadHeaders,
  { ops, canPresent }: Options = {},
): Promise<void> {
  const uri = await downloadPrivateResource(url, privateUri(cacheFilename(file)), headers, ops);
  await presentAttachmentFile(uri, file.filename, file.mime, canPresent);
}

/** @public Like `downloadAndPreview`. */
export async function downloadAndShare(
  file: ServerFile,
  url: string,
  headers: DownloadHeaders,
  { ops, canPresent }: Options = {},
): Promise<void> {
  // Another app may still be reading the copy that was shared before.
  const target = privateUri(`share-${Date.now()}-${cacheFilename(file)}`);
  const uri = await downloadPrivateResource(url, target, headers, ops);
  await shareAttachmentFile(uri, file.filename, file.mime, canPresent);
}

/** In the attachments' folder, which sign-out deletes. */
function privateUri(name: string): string {
  return files.join(files.sessionDir(ATTACHMENT_FOLDER), 'downloads', name);
}
