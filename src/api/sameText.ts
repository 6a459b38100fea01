import { sameIds } from '@/lib/idLists';
import { oneLine } from '@/lib/oneLine';
import { searched } from '@/lib/searchText';

/** What the service keeps of a text that it tidies: it may change spaces, letter case and how accents are composed. */
const tidied = (text: string | null | undefined) =>
  oneLine(searched((text ?? '').normalize('NFC')));

/** Whether a stored text is the one that was sent. None is the same as an empty one. */
export const isSameText = (stored: string | null | undefined, sent: string | null | undefined) =>
  tidied(stored) === tidied(sent);

/** Whether a stored file's name is the one that was sent: a photo may have become a JPEG. */
export const isSameFileName = (stored: string | undefined, sent: string | undefined) =>
  plainName(stored) === plainName(sent);

/** In any order. */
export const areSameFileNames = (stored: readonly string[], sent: readonly string[]) =>
  sameIds(stored.map(plainName), sent.map(plainName));

/** Services replace the signs that a path or an address can't hold. */
const plainName = (name: string | undefined) =>
  tidied(name)
    .replace(/\.(jpe?g|hei[cf]|webp)$/, '.jpg')
    .replace(/[^\p{L}\p{N}.]+/gu, '_');
