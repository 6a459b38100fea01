import { File } from 'expo-file-system';
import type { FileUploads } from './fileUploads.types';
import { uploadName } from './uploadName';

export const appendLocalFile: FileUploads['appendLocalFile'] = async (form, field, fileUri) => {
  form.append(field, existing(fileUri));
};

export const appendNamedFile: FileUploads['appendNamedFile'] = async (
  form,
  field,
  fileUri,
  fileName,
) => {
  const file = existing(fileUri);
  const part = { type: file.type || undefined, size: file.size, bytes: () => file.bytes() };
  // The HTTP client percent-encodes a part's own name, and the service would show "%D0%9E…". It writes the field as
  // it stands, so the name goes there, escaped as browsers do.
  const name = uploadName(fileName).replace(/["\r\n]/g, encodeURIComponent);
  form.append(`${field}"; filename="${name}`, part as unknown as Blob);
};

export const postFile: FileUploads['postFile'] = (url, headers, fileUri, onProgress) =>
  new File(fileUri).upload(url, {
    headers,
    onProgress: ({ bytesSent, totalBytes }) => onProgress(bytesSent, totalBytes),
  });

/** A missing file would look like a lost connection once it is being sent. */
function existing(fileUri: string): File {
  const file = new File(fileUri);
  if (!file.exists) throw new Error('No such file');
  return file;
}
