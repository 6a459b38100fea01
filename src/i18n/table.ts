import type { LocaleCode } from './locales';

/** A text, or its plural forms: three in Russian, two in English, one in the other languages. */
export type Wording = string | readonly string[];

/** Texts of one language, by key. */
export type Wordings = Readonly<Record<string, Wording>>;

export type Entry = Readonly<Record<LocaleCode, Wording>>;

/** Checks the entries of one area and keeps their keys, so that a misspelt key is a type error. */
export function table<Key extends string>(
  entries: Record<Key, Entry>,
): Readonly<Record<Key, Entry>> {
  return entries;
}
