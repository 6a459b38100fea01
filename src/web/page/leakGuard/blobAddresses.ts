import { apply, matches } from './builtIns';

/** What a browser can't open as a page of its own. Such a page would have WebRTC again, and no policy. */
const HARMLESS =
  /^((image\/(?!svg)|audio\/|video\/|font\/)[\w.+-]+|(text|application)\/javascript)(;[^,]*)?$/;

const typeOf = Object.getOwnPropertyDescriptor(Blob.prototype, 'type')?.get as () => string;
const { slice } = Blob.prototype;
const { createObjectURL } = URL;

URL.createObjectURL = (source) =>
  apply(createObjectURL, URL, [isHarmless(source) ? source : withoutType(source as Blob)]);

function isHarmless(source: Blob | MediaSource): boolean {
  try {
    // A subclass could tell another type.
    return matches(HARMLESS, apply(typeOf, source, []));
  } catch {
    return true; // a MediaSource, which only plays
  }
}

/** No page any more, but pictures and sounds that were made without a type still work. */
const withoutType = (source: Blob): Blob =>
  apply(slice, source, [undefined, undefined, 'application/octet-stream']);
