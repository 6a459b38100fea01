/*
 * Implements file access on the device through `expo-file-system`. Writes, copies, moves and
 * downloads get their destination from `writable`, which creates the parent folder first. `size`,
 * `list` and `remove` accept a missing path by checking for it beforehand.
 */
import { Directory, File, FileMode, Paths } from 'expo-file-system';
import { sessionFiles } from '../storage/sessionFiles';
import type { Files } from './files.types';
import { pathSegment } from './pathSegment';

export const files: Files = {
  cacheDir: () => Paths.cache.uri,
  sessionDir: sessionFiles.folder,
  survivesRestart: true,

  join: (folderUri, ...names) =>
    // The library leaves these characters raw, and `java.net.URI` throws on them.
    Paths.join(folderUri, ...names.map(pathSegment)).replace(/[[\]|^]/g, encodeURIComponent),

  async size(uri) {
    const file = new File(uri);
    return file.exists ? file.size : null;
  },

  async list(folderUri) {
    const folder = new Directory(folderUri);
    return folder.exists ? folder.list().map(({ name }) => name) : [];
  },

  readText: async (uri) => new File(uri).text(),
  async readStart(uri) {
    const file = new File(uri).open(FileMode.ReadOnly);
    try {
      // A character cut in two at byte 128 decodes to a replacement character instead of throwing,
      // as the decoder isn't fatal.
      return new TextDecoder().decode(await file.readBytes(128));
    } finally {
      file.close();
    }
  },

  readBase64: async (uri) => new File(uri).base64(),
  writeText: async (uri, text) => writable(uri).write(text),
  writeBase64: async (uri, base64) => writable(uri).write(base64, { encoding: 'base64' }),
  copy: async (from, to) => new File(from).copy(writable(to), { overwrite: true }),
  move: async (from, to) => new File(from).move(writable(to), { overwrite: true }),

  async remove(uri) {
    const { exists, isDirectory } = Paths.info(uri);
    // `Directory` and `File` are separate classes, so the kind is looked up before deleting.
    if (exists) (isDirectory ? new Directory(uri) : new File(uri)).delete();
  },

  async download(url, uri, headers) {
    try {
      const file = await File.downloadFileAsync(url, writable(uri), { headers, idempotent: true });
      return { status: 200, uri: file.uri };
    } catch (error) {
      // The library reports an HTTP failure only in its message.
      const status = /response has status:? (\d{3})/.exec(String(error))?.[1];
      // No status in the message means that no HTTP reply is known, so the caller gets a
      // rejection.
      if (status === undefined) throw error;
      return { status: Number(status), uri };
    }
  },

  loadableUri: (uri) => uri,
};

function writable(uri: string): File {
  new Directory(uri.slice(0, uri.lastIndexOf('/'))).create({
    intermediates: true,
    idempotent: true,
  });
  return new File(uri);
}
