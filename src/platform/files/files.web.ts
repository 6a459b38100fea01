/*
 * Keeps files as blobs in the page's memory, under `memory:` URIs that are merely keys of
 * `stored`. Reads also accept `blob:` and `data:` URIs, which go to `readBlob`. An object URL is
 * made for an entry only when `loadableUri` asks, and lives until `forget` drops the entry, so
 * overwriting, moving and removing all pass through it. Folders exist just as key prefixes.
 */
import { onSessionReset } from '@/lib/state/sessionReset';
import type { Files } from './files.types';
import { closeBlob, openBlob, readBlob } from './localBlobs';
import { pathSegment } from './pathSegment';

const CACHE_DIR = 'memory:///cache/';
const SESSION_DIR = `${CACHE_DIR}session/`;

/** A page has no cache folder, so files are blobs kept under their URIs. */
const stored = new Map<string, { blob: Blob; objectUrl?: string }>();

export const files: Files = {
  cacheDir: () => CACHE_DIR,
  sessionDir: (name) => `${SESSION_DIR}${name}/`,
  survivesRestart: false,

  join: (folderUri, ...names) =>
    asFolder(folderUri) + names.map((name) => encodeURIComponent(pathSegment(name))).join('/'),

  size: (uri) =>
    read(uri).then(
      ({ size }) => size,
      () => null,
    ),

  async list(folderUri) {
    const prefix = asFolder(folderUri);
    // Nested files count by their first segment: `a/1` and `a/2` both yield `a`, which the set
    // below reduces to one.
    const names = [...stored.keys()]
      .filter((uri) => uri.startsWith(prefix))
      .map((uri) => decodeURIComponent(uri.slice(prefix.length).split('/')[0] ?? ''));
    return [...new Set(names)];
  },

  readText: async (uri) => (await read(uri)).text(),
  readStart: async (uri) => (await read(uri)).slice(0, 128).text(),
  readBase64: async (uri) => toBase64(await read(uri)),
  writeText: async (uri, text) => write(uri, new Blob([text])),
  writeBase64: async (uri, base64) =>
    write(uri, new Blob([Uint8Array.from(atob(base64), (byte) => byte.charCodeAt(0))])),
  copy: async (from, to) => write(to, await read(from)),

  async move(from, to) {
    write(to, await read(from));
    // Moving a file onto itself must not delete what was just written.
    if (from !== to) forget(from);
  },

  async remove(uri) {
    if (uri.startsWith('blob:')) closeBlob(uri);
    // A folder matches by its prefix with the slash, so removing `a` spares `ab`.
    for (const [key, { objectUrl }] of stored) {
      if (key === uri || objectUrl === uri || key.startsWith(asFolder(uri))) forget(key);
    }
  },

  async download(url, uri, headers) {
    const response = await fetch(url, { headers, cache: 'no-store' });
    if (response.ok) write(uri, await response.blob());
    return { status: response.status, uri };
  },

  loadableUri(uri) {
    const file = stored.get(uri);
    // One object URL per entry, reused by later calls.
    return file ? (file.objectUrl ??= openBlob(file.blob)) : uri;
  },
};

onSessionReset(() => void files.remove(SESSION_DIR));

function asFolder(uri: string): string {
  return uri.endsWith('/') ? uri : `${uri}/`;
}

async function read(uri: string): Promise<Blob> {
  const file = stored.get(uri);
  if (file) return file.blob;
  if (!/^(blob|data):/.test(uri)) throw new Error('No such file');
  return readBlob(uri);
}

function write(uri: string, blob: Blob) {
  // Revokes the object URL of the content being replaced; `move` and `copy` have read their source
  // by then.
  forget(uri);
  stored.set(uri, { blob });
}

function forget(uri: string) {
  const objectUrl = stored.get(uri)?.objectUrl;
  if (objectUrl) closeBlob(objectUrl);
  stored.delete(uri);
}

function toBase64(blob: Blob): Promise<string> {
  return new Promise((resolve, reject) => {
    const reader = new FileReader();
    reader.addEventListener('load', () => {
      const dataUrl = String(reader.result);
      // `data:text/plain;base64,YSxi` becomes `YSxi`; base64 itself has no comma.
      resolve(dataUrl.slice(dataUrl.lastIndexOf(',') + 1));
    });
    reader.addEventListener('error', () => reject(reader.error));
    reader.readAsDataURL(blob);
  });
}
