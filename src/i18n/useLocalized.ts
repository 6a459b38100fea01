import { useReferenceKey } from '@/lib/calendar/referenceDay';
import { useServiceDay } from '@/lib/calendar/serviceDay';
import { useLocale } from './locale';

type Writer = (...values: never[]) => unknown;

const writers = new WeakMap<Writer, { version: string; writer: Writer }>();

/**
 * Any function whose result depends on the language or on which day it is (a date, a number, a label built with `t`),
 * made safe to call while rendering: `const day = useLocalized(fmtDay)`. React Compiler caches a call for as long as the
 * function and its arguments are the same, so each language and each day gets a function of its own.
 */
export function useLocalized<Write extends Writer>(write: Write): Write {
  const version = [useLocale(), useServiceDay(), useReferenceKey()].join(' ');
  return writerFor(write, version) as Write;
}

function writerFor(write: Writer, version: string): Writer {
  const known = writers.get(write);
  if (known?.version === version) return known.writer;
  const writer: Writer = (...values) => write(...values);
  writers.set(write, { version, writer });
  return writer;
}
