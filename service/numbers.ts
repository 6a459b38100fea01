/*
 * Writes numbers, sums and percentages the way each language does. The exported functions choose
 * the scale and the digits, and decimal does the formatting: it formats as in English and then
 * exchanges the marks.
 */
import type { Language } from './language.ts';

/** Numbers as people of each language read them. */

const MILLION: Record<Language, string> = {
  ru: 'млн',
  kk: 'млн',
  ky: 'млн',
  uz: 'mln',
  en: 'M',
  tr: 'Mn',
};

const NBSP = '\u00a0';
const MINUS = '\u2212';

/** "1 234,5", but "1,234.5" in English and "1.234,5" in Turkish. */
function decimal(value: number, digits: number, language: Language): string {
  const text = new Intl.NumberFormat('en', {
    minimumFractionDigits: digits,
    maximumFractionDigits: digits,
  })
    .format(value)
    .replace('-', MINUS);
  if (language === 'en') return text;
  const thousands = language === 'tr' ? '.' : NBSP;
  // Both marks are exchanged in one pass, so a new comma is not replaced again: "1,234.5" becomes
  // "1.234,5" in Turkish.
  return text.replace(/[.,]/g, (mark) => (mark === ',' ? thousands : ','));
}

export const whole = (value: number, language: Language) => decimal(Math.round(value), 0, language);

export const oneDecimal = (value: number, language: Language) => decimal(value, 1, language);

/** Money in tenge, shortened from a million up. */
export function money(value: number, language: Language): string {
  return `${amount(value, language)}${NBSP}₸`;
}

/** The number of a sum without its currency. */
export function amount(value: number, language: Language): string {
  const size = Math.abs(value);
  if (size < 1e6) return whole(value, language);
  // Keeps about three significant digits: 1,234,567 gives 1.23, 12,345,678 gives 12.3 and
  // 123,456,789 gives 123.
  const digits = size < 10e6 ? 2 : size < 100e6 ? 1 : 0;
  return (
    decimal(value / 1e6, digits, language) + (language === 'en' ? '' : NBSP) + MILLION[language]
  );
}

export function percent(share: number, language: Language): string {
  const size = Math.abs(share * 100);
  const number = decimal(size, size < 10 ? 1 : 0, language);
  // The sign is added by hand because Turkish puts the percent mark between it and the number:
  // -0.12 gives "−%12". For -0.0004 signOf gives zero, so no minus stands before 0.0.
  const sign = signOf(share) < 0 ? MINUS : '';
  if (language === 'tr') return `${sign}%${number}`;
  return `${sign}${number}${language === 'en' ? '' : NBSP}%`;
}

export function signedPercent(share: number, language: Language): string {
  return (signOf(share) > 0 ? '+' : '') + percent(share, language);
}

/** None for what is shown as "0.0 %". */
const signOf = (share: number) => Math.sign(Math.round(share * 1000));
