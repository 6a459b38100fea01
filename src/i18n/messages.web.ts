/*
 * Fetches the texts of a language part by part through dynamic imports and keeps them in memory
 * for synchronous reading. `loadLanguage` fills `loaded`, from which the other exports read, so a
 * part has to be loaded before its wordings can be found.
 */
import type { TextKey } from './dictionary';
import type { LocaleCode } from './locales';
import type { LanguagePart, Messages } from './messages.types';
import type { Wordings } from './table';

const PARTS: Record<LocaleCode, Record<LanguagePart, () => Promise<{ wordings: Wordings }>>> = {
  ru: { first: () => import('./bundled/ru-first'), rest: () => import('./bundled/ru-rest') },
  kk: { first: () => import('./bundled/kk-first'), rest: () => import('./bundled/kk-rest') },
  ky: { first: () => import('./bundled/ky-first'), rest: () => import('./bundled/ky-rest') },
  uz: { first: () => import('./bundled/uz-first'), rest: () => import('./bundled/uz-rest') },
  en: { first: () => import('./bundled/en-first'), rest: () => import('./bundled/en-rest') },
  tr: { first: () => import('./bundled/tr-first'), rest: () => import('./bundled/tr-rest') },
};

type PartId = `${LocaleCode}-${LanguagePart}`;

const loaded: Partial<Record<PartId, Wordings>> = {};
const inFlight: Partial<Record<PartId, Promise<void>>> = {};

/**
 * Gives an empty text, not the key, while the part that holds it hasn't loaded.
 */
export const wordingOf: Messages['wordingOf'] = (key, locale) =>
  loaded[`${locale}-first`]?.[key] ?? loaded[`${locale}-rest`]?.[key] ?? '';

export const textKeys: Messages['textKeys'] = (locale) =>
  Object.keys({ ...loaded[`${locale}-first`], ...loaded[`${locale}-rest`] }) as TextKey[];

export const hasLanguage: Messages['hasLanguage'] = (locale, part) => `${locale}-${part}` in loaded;

export const loadLanguage: Messages['loadLanguage'] = (locale, part) => {
  const id: PartId = `${locale}-${part}`;
  if (loaded[id]) return Promise.resolve();
  // Calls made during a fetch share its promise. The entry goes away on success and failure alike:
  // after a success `loaded` answers, after a failure the next call fetches afresh.
  return (inFlight[id] ??= fetchPart(locale, part)
    .then((wordings) => void (loaded[id] = wordings))
    .finally(() => delete inFlight[id]));
};

async function fetchPart(locale: LocaleCode, part: LanguagePart): Promise<Wordings> {
  if (__DEV__) {
    // In development an edited table shows without generating the parts again.
    const { DICT } = await import('./dictionary');
    // Either part gets the whole dictionary here, so in development the first one loaded already
    // answers for every key.
    return Object.fromEntries(Object.entries(DICT).map(([key, entry]) => [key, entry[locale]]));
  }
  return (await PARTS[locale][part]()).wordings;
}
