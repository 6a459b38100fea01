import type { TextKey } from './dictionary';
import type { LocaleCode } from './locales';
import type { Wording } from './table';

/** A language comes in two parts: the texts that the first screens can show, and the rest. */
export type LanguagePart = 'first' | 'rest';

export type Messages = {
  wordingOf(key: TextKey, locale: LocaleCode): Wording;
  /** The keys of a language, as far as it has been loaded. */
  textKeys(locale: LocaleCode): TextKey[];
  hasLanguage(locale: LocaleCode, part: LanguagePart): boolean;
  /** Rejects when it can't be fetched; the next call tries again. */
  loadLanguage(locale: LocaleCode, part: LanguagePart): Promise<void>;
};
