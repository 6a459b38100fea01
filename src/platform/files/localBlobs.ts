import { createSessionMap } from '@/lib/state/sessionReset';

const opened = createSessionMap<string, Blob>();

/** An object URL for a browser's file, for as long as the file is needed. */
export function openBlob(blob: Blob): string {
  const uri = URL.createObjectURL(blob);
  opened.set(uri, blob);
  return uri;
}

export function closeBlob(uri: string): void {
  URL.revokeObjectURL(uri);
  opened.delete(uri);
}

/** The file behind an object or data URL. Rejects when it has changed on the disk since it was chosen. */
export async function readBlob(uri: string): Promise<Blob> {
  const blob = opened.get(uri);
  // `fetch` copies the whole file into memory.
  if (!blob) return (await fetch(uri)).blob();
  await blob.slice(0, 1).arrayBuffer();
  return blob;
}
