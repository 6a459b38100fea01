import { useLocale } from './locale';
import type { LocaleCode } from './locales';

type Writer = (...values: never[]) => unknown;

const perLanguage = new WeakMap<Writer, Map<LocaleCode, Writer>>();

/**
 * A function that writes in the language of the moment (a date, a number, a label), for a screen that is to be
 * drawn again when the language changes: a compiled screen keeps a result for as long as the function and its
 * values are the same, so each language gets a function of its own.
 */
export function useLocalized<Write extends Writer>(write: Write): Write {
  return writerFor(write, useLocale()) as Write;
}

function writerFor(write: Writer, locale: LocaleCode): Writer {
  const known = perLanguage.get(write) ?? new Map<LocaleCode, Writer>();
  perLanguage.set(write, known);
  const writer = known.get(locale) ?? ((...values) => write(...values));
  known.set(locale, writer);
  return writer;
}
