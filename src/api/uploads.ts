import { appendLocalFile, postFile } from '@/platform/network/fileUploads';
import { responseLike, type Transport } from './transport/transports';

/** A multipart form with one local file and text fields. */
export async function formWithFile(
  field: string,
  fileUri: string,
  texts: Record<string, string> = {},
): Promise<FormData> {
  const form = new FormData();
  await appendLocalFile(form, field, fileUri);
  for (const [name, text] of Object.entries(texts)) form.append(name, text);
  return form;
}

/** Sends a file's bytes as the body and reports progress. */
export function fileUploadFetch(
  fileUri: string,
  onProgress: (bytesSent: number, bytesExpected: number) => void,
): Transport {
  return async (url, { headers = {} }) => {
    const reply = await postFile(url, headers, fileUri, onProgress);
    const replyHeaders = new Map(
      Object.entries(reply.headers).map(([name, value]) => [name.toLowerCase(), value]),
    );
    return responseLike(
      reply.status,
      (name) => replyHeaders.get(name.toLowerCase()) ?? null,
      reply.body,
    );
  };
}
