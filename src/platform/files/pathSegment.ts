/** A file's name may take 255 bytes, of which a download in progress needs some for its suffix. */
const LONGEST_BYTES = 200;

/** A name from outside as a single path segment: no separators, never "", "." or "..", and not too long. */
export function pathSegment(name: string): string {
  return shortened(/^\.*$/.test(name) ? `_${name}` : name.replace(/[/\\]/g, '_'));
}

/** Keeps the extension, by which viewers choose how to show a file. */
function shortened(name: string): string {
  const extension = /\.[^.]{1,10}$/.exec(name)?.[0] ?? '';
  const stem = Array.from(name.slice(0, name.length - extension.length));
  let free = LONGEST_BYTES - bytesOf(extension);
  const end = stem.findIndex((character) => (free -= bytesOf(character)) < 0);
  return end < 0 ? name : stem.slice(0, end).join('') + extension;
}

function bytesOf(text: string): number {
  return new TextEncoder().encode(text).length;
}
