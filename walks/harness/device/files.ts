import { Directory, File, Paths } from 'expo-file-system';
import { host } from '../host';

/** jest-expo keeps expo-file-system in memory, but only pretends to upload and download: make those real. */
export function installFileTransfers() {
  // Android tells a file's type by its extension.
  Object.defineProperty(File.prototype, 'type', {
    get(this: File) {
      return /\.jpe?g$/.test(this.uri) ? 'image/jpeg' : '';
    },
  });

  File.prototype.upload = async function (this: File, url, options = {}) {
    const { httpMethod: method = 'POST', headers, signal, onProgress } = options;
    const reply = await host.fetch(url, { method, headers, signal, body: await this.bytes() });
    onProgress?.({ bytesSent: this.size, totalBytes: this.size });
    const body = await reply.text();
    return { status: reply.status, headers: Object.fromEntries(reply.headers), body };
  };

  File.downloadFileAsync = async (url, to, { headers, signal, idempotent } = {}) => {
    const reply = await host.fetch(url, { headers, signal });
    if (!reply.ok)
      throw new Error(`Unable to download a file: response has status ${reply.status}`);
    const file = to instanceof Directory ? new File(to, Paths.basename(url)) : new File(to.uri);
    file.create({ overwrite: idempotent });
    await file.write(new Uint8Array(await reply.arrayBuffer()));
    return file;
  };
}

/** Puts a file on the phone, for a mocked picker or recorder to hand out; returns its URI. */
export async function putFile(name: string, content: string | Uint8Array): Promise<string> {
  const file = new File(Paths.cache, name);
  file.create({ overwrite: true, intermediates: true });
  await file.write(content);
  return file.uri;
}
