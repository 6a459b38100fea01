import { useLocale } from './locale';
import type { LocaleCode } from './locales';

type Writer = (...values: never[]) => unknown;

const perLanguage = new WeakMap<Writer, Map<LocaleCode, Writer>>();

/**
 * Any function whose result depends on the language (a date, a number, a label built with `t`), made safe to call
 * while rendering: `const day = useLocalized(fmtDay)`. React Compiler caches a call for as long as the function and
 * its arguments are the same, so each language gets a function of its own.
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
