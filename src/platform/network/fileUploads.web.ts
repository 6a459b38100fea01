/*
 * Reads local files into blobs and sends them, as parts of a form or as the raw body of a POST.
 * `postFile` wraps an XMLHttpRequest in a promise and turns its answer into an `UploadReply`.
 */
import { readBlob } from '../files/localBlobs';
import type { FileUploads, UploadReply } from './fileUploads.types';
import { uploadName } from './uploadName';

export const appendLocalFile: FileUploads['appendLocalFile'] = async (form, field, fileUri) => {
  form.append(field, await readBlob(fileUri));
};

export const appendNamedFile: FileUploads['appendNamedFile'] = async (
  form,
  field,
  fileUri,
  fileName,
) => {
  form.append(field, await readBlob(fileUri), uploadName(fileName));
};

/** `fetch` reports no upload progress. */
export const postFile: FileUploads['postFile'] = async (url, headers, fileUri, onProgress) => {
  const file = await readBlob(fileUri);
  return new Promise<UploadReply>((resolve, reject) => {
    const request = new XMLHttpRequest();
    request.open('POST', url);
    for (const [name, value] of Object.entries(headers)) request.setRequestHeader(name, value);
    request.upload.addEventListener('progress', ({ loaded, total }) => onProgress(loaded, total));
    // `load` fires for any HTTP status, so a 404 or 500 resolves too, and the caller has to look
    // at `status`.
    request.addEventListener('load', () =>
      resolve({
        status: request.status,
        headers: headersOf(request.getAllResponseHeaders()),
        body: request.responseText,
      }),
    );
    request.addEventListener('error', () => reject(new Error('Network request failed')));
    request.send(file);
  });
};

function headersOf(lines: string): Record<string, string> {
  // Cuts at the first ": " of a line, so `x: a: b` gives `a: b`. The filter drops the empty piece
  // after the last line break.
  const pairs = lines
    .split('\r\n')
    .filter((line) => line.includes(': '))
    .map((line) => [line.slice(0, line.indexOf(': ')), line.slice(line.indexOf(': ') + 2)]);
  return Object.fromEntries(pairs) as Record<string, string>;
}
