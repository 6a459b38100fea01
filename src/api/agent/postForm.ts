import { shrinkPhoto } from '@/platform/files/shrinkPhoto';
import { appendNamedFile } from '@/platform/network/fileUploads';
import { apiForm } from '../client';
import { unreadableFile } from '../errors';

export type LocalFile = { uri: string; name: string };

/** Posts texts and a file as a multipart form; a large photo is shrunk first. */
export async function postForm(
  path: string,
  file: LocalFile | null,
  texts: Record<string, string> = {},
): Promise<unknown> {
  const form = new FormData();
  for (const [name, text] of Object.entries(texts)) form.append(name, text);
  const sent = file && (await shrinkPhoto(file));
  if (sent) await appendNamedFile(form, 'file', sent.uri, sent.name).catch(unreadableFile);
  return apiForm(path, form);
}
