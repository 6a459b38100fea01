import { Directory, File, Paths } from 'expo-file-system';
import { newTimedId } from '../../lib/progressId';
import type { FileUploads } from './fileUploads.types';
import { uploadName } from './uploadName';

export const appendLocalFile: FileUploads['appendLocalFile'] = async (form, field, fileUri) => {
  form.append(field, new File(fileUri));
};

export const appendNamedFile: FileUploads['appendNamedFile'] = async (
  form,
  field,
  fileUri,
  fileName,
) => {
  // A multipart part takes its file's name, so the file is copied under the wanted one.
  const folder = new Directory(Paths.cache, 'named-uploads', newTimedId(8));
  folder.create({ intermediates: true, idempotent: true });
  const copy = new File(folder, uploadName(fileName));
  await new File(fileUri).copy(copy);
  form.append(field, copy);
  return () => {
    try {
      folder.delete();
    } catch {}
  };
};

export const postFile: FileUploads['postFile'] = (url, headers, fileUri, onProgress) =>
  new File(fileUri).upload(url, {
    headers,
    onProgress: ({ bytesSent, totalBytes }) => onProgress(bytesSent, totalBytes),
  });
