import { readFile } from 'node:fs/promises';
import path from 'node:path';
import { FileReply } from './routes.ts';

const TYPES: Record<string, string> = {
  '.css': 'text/css',
  '.html': 'text/html; charset=utf-8',
  '.ico': 'image/x-icon',
  '.jpg': 'image/jpeg',
  '.js': 'text/javascript',
  '.json': 'application/json',
  '.mp4': 'video/mp4',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
  '.wasm': 'application/wasm',
  '.webp': 'image/webp',
  '.woff2': 'font/woff2',
};

/** A file of the exported client; paths without an extension fall back to index.html. */
export async function staticFile(folder: string, address: string): Promise<FileReply | null> {
  const root = path.resolve(folder);
  const file = path.join(root, decodeURIComponent(address));
  // An address with ".." must not reach files beside the folder.
  if (!file.startsWith(root + path.sep)) return null;
  const extension = path.extname(file);
  const found = extension ? file : path.join(root, 'index.html');
  const bytes = await readFile(found).catch(() => null);
  return bytes && new FileReply(bytes, TYPES[path.extname(found)] ?? 'application/octet-stream');
}
