import type { TextKey } from './dictionary';
import { getLocale, useLocale } from './locale';
import { LOCALES, type LocaleCode } from './locales';
import { wordingOf } from './messages';
import { plural } from './numbers';
import type { Wording } from './table';

export type TextParams = Record<string, string | number>;

/** For a plain function that takes the `t` of `useT`. */
export type Translate = typeof t;

/** Translates a key into the current language; `n` also selects the plural form. */
export function t(key: TextKey, params?: TextParams): string {
  const locale = getLocale();
  const text = pluralForm(wordingOf(key, locale), locale, Number(params?.n ?? 0));
  if (!params) return text;
  return Object.entries(params).reduce(
    // Joined, not replaced: a value such as "$&" would be read as a pattern.
    (filled, [name, value]) => filled.split(`{${name}}`).join(String(value)),
    text,
  );
}

/**
 * `t` for components: re-renders on a language change. Each language has its own function, because React Compiler
 * memoises a result for as long as the function is the same.
 */
export function useT(): typeof t {
  return TRANSLATORS.get(useLocale()) ?? t;
}

const TRANSLATORS = new Map(
  LOCALES.map(({ code }) => [code, (...asked: Parameters<typeof t>) => t(...asked)]),
);

function pluralForm(wording: Wording, locale: LocaleCode, count: number): string {
  if (typeof wording === 'string') return wording;
  const [first = '', second = first, last = second] = wording;
  if (locale === 'ru') return plural(count, [first, second, last]);
  return locale === 'en' && Math.abs(count) !== 1 ? last : first;
}
