import type * as Dictionary from './dictionary';
import type { LocaleCode } from './locales';
import type { LanguagePart, Messages } from './messages.types';
import type { Wordings } from './table';

/** Required on first use, so that a start evaluates the first screens' texts in one language and no others. */
const PARTS: Record<LocaleCode, Record<LanguagePart, () => { wordings: Wordings }>> = {
  ru: { first: () => require('./bundled/ru-first'), rest: () => require('./bundled/ru-rest') },
  kk: { first: () => require('./bundled/kk-first'), rest: () => require('./bundled/kk-rest') },
  ky: { first: () => require('./bundled/ky-first'), rest: () => require('./bundled/ky-rest') },
  uz: { first: () => require('./bundled/uz-first'), rest: () => require('./bundled/uz-rest') },
  en: { first: () => require('./bundled/en-first'), rest: () => require('./bundled/en-rest') },
  tr: { first: () => require('./bundled/tr-first'), rest: () => require('./bundled/tr-rest') },
};

export const wordingOf: Messages['wordingOf'] = (key, locale) => {
  // In development an edited table shows without generating the parts again.
  if (__DEV__) return (require('./dictionary') as typeof Dictionary).DICT[key][locale];
  const { first, rest } = PARTS[locale];
  return first().wordings[key] ?? rest().wordings[key] ?? key;
};

export const textKeys: Messages['textKeys'] = (locale) =>
  Object.values(PARTS[locale]).flatMap(
    (part) => Object.keys(part().wordings) as Dictionary.TextKey[],
  );

export const hasLanguage: Messages['hasLanguage'] = () => true;

export const loadLanguage: Messages['loadLanguage'] = async () => {};
