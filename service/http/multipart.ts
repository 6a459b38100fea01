import type { UploadedFile } from './routes.ts';

type Form = { texts: Record<string, string>; files: Map<string, UploadedFile> };

/** Parses a multipart form into fields and files; null when it is malformed. */
export function readForm(bytes: Buffer, contentType: string): Form | null {
  const boundary = /boundary="?([^";]+)/.exec(contentType)?.[1];
  if (!boundary) return null;
  const form: Form = { texts: {}, files: new Map() };
  // latin1 maps bytes to characters one to one, so binary files survive.
  const parts = bytes.toString('latin1').split(`--${boundary}`).slice(1, -1);
  for (const part of parts) {
    const start = part.indexOf('\r\n\r\n');
    const head = part.slice(0, start);
    const name = /\bname="([^"]*)"/.exec(head)?.[1];
    if (start < 0 || name === undefined) return null;
    const content = Buffer.from(part.slice(start + 4, -2), 'latin1');
    const fileName = /filename="([^"]*)"/.exec(head)?.[1];
    if (fileName === undefined) form.texts[name] = content.toString();
    else {
      const type = /content-type:\s*(\S+)/i.exec(head)?.[1] ?? 'application/octet-stream';
      form.files.set(name, {
        name: Buffer.from(fileName, 'latin1').toString(),
        type,
        bytes: content,
      });
    }
  }
  return form;
}
