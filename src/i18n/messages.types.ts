import type { TextKey } from './dictionary';
import type { LocaleCode } from './locales';
import type { Wording } from './table';

export type Wordings = {
  /** How a text reads in a language that has been loaded. */
  wordingOf(key: TextKey, locale: LocaleCode): Wording;
  /** Null when the language can be used at once; the promise holds until it can. */
  loadLanguage(locale: LocaleCode): Promise<void> | null;
};
