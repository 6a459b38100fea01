import type { TextKey } from './dictionary';
import type { LocaleCode } from './locales';
import type { Entry, Wording } from './table';
import type { Wordings } from './messages.types';

type Language = Readonly<Record<string, Wording>>;

/** A browser fetches the one language that is read: all six weigh more than the rest of the first screen. */
const LANGUAGES: Record<LocaleCode, () => Promise<{ wordings: Language }>> = {
  ru: () => import('./bundled/ru'),
  kk: () => import('./bundled/kk'),
  ky: () => import('./bundled/ky'),
  uz: () => import('./bundled/uz'),
  en: () => import('./bundled/en'),
  tr: () => import('./bundled/tr'),
};

const RETRY_MS = 2_000;

const loaded: Partial<Record<LocaleCode, Language>> = {};

export const wordingOf: Wordings['wordingOf'] = (key, locale) => loaded[locale]?.[key] ?? '';

const coming: Partial<Record<LocaleCode, Promise<void>>> = {};

export const loadLanguage: Wordings['loadLanguage'] = (locale) =>
  loaded[locale] ? null : (coming[locale] ??= fetchLanguage(locale));

async function fetchLanguage(locale: LocaleCode): Promise<void> {
  try {
    loaded[locale] = __DEV__ ? await languageInWork(locale) : (await LANGUAGES[locale]()).wordings;
  } catch {
    // Without its texts the client shows nothing, so it asks until the connection is back.
    await new Promise((resolve) => setTimeout(resolve, RETRY_MS));
    await fetchLanguage(locale);
  }
}

/** While texts are being written they come straight from their tables. */
async function languageInWork(locale: LocaleCode): Promise<Language> {
  const { DICT } = await import('./dictionary');
  const entries = Object.entries(DICT) as [TextKey, Entry][];
  return Object.fromEntries(entries.map(([key, entry]) => [key, entry[locale]]));
}
