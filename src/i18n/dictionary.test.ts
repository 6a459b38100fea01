/*
 * Holds every dictionary entry against its Russian wording, language by language, and turns each
 * difference into a line of text, so that one failed run lists all the faults together.
 */
import { DICT } from './dictionary';
import { LOCALES } from './locales';
import type { Entry, Wording } from './table';

const PLURAL_FORMS = { ru: 3, en: 2, kk: 1, ky: 1, uz: 1, tr: 1 };

function faultsOf([key, entry]: [string, Entry]): string[] {
  // More than one Russian form marks a counted text: English then needs 2 forms and Kazakh 1;
  // otherwise each language needs exactly one.
  const counts = formsOf(entry.ru).length > 1;
  return LOCALES.flatMap(({ code }) => {
    const forms = formsOf(entry[code]);
    const faults = [
      forms.length !== (counts ? PLURAL_FORMS[code] : 1) && `${forms.length} plural forms`,
      forms.some((form) => form.trim() === '') && 'nothing to read',
      parametersOf(entry[code]) !== parametersOf(entry.ru) && 'other parameters than in ru',
    ];
    return faults.filter(Boolean).map((fault) => `${key} ${code}: ${fault}`);
  });
}

function formsOf(wording: Wording): readonly string[] {
  return typeof wording === 'string' ? [wording] : wording;
}

function parametersOf(wording: Wording): string {
  const found =
    formsOf(wording)
      .join(' ')
      .match(/\{\w+\}/g) ?? [];
  // Order and repeats drop out: "{b} {a} {a}" gives "{a} {b}".
  return [...new Set(found)].toSorted().join(' ');
}

test('every text can be read in every language, with the same values put in', () => {
  expect(Object.entries<Entry>(DICT).flatMap(faultsOf)).toEqual([]);
});
