import { fmtNumber, NBSP } from '@/i18n/numbers';

const MINUS = '\u2212';
const LONGEST_FIGURE = 24;
const LEADING_MINUS = /^[\u2212\u2013]/;

/** A figure as people write it: "1 200,5", "1,234,567" or "1.234.567,89". */
export const FIGURE = String.raw`\d[\d \u00A0\u2009\u202F]*(?:[.,]\d{3})*(?:[.,]\d+)?`;
export const SIGN = String.raw`[+\-\u2212\u2013]`;

const LEADING_FIGURE = new RegExp(String.raw`^(${SIGN}?${FIGURE})\s*(.*)$`, 's');

/** The value of a text that is a number and nothing else. */
export function parseNumber(text: string): number | null {
  const plain = text.trim().replace(LEADING_MINUS, '-').replace(',', '.');
  if (!/^[+-]?\d+(\.\d+)?$/.test(plain)) return null;
  const value = Number(plain);
  // Hundreds of digits read as infinity, for which no line can be drawn.
  return Number.isFinite(value) ? value : null;
}

export function parseSeries(text: string): number[] | null {
  const values = text.trim().split(/\s+/).map(parseNumber);
  return values.every((value) => value !== null) ? values : null;
}

/** "1 200,5 ₸" is 1200.5 and "₸". */
export function leadingNumber(text: string): { value: number; rest: string } | null {
  const [, figure = '', rest = ''] = LEADING_FIGURE.exec(text.trim()) ?? [];
  const value = parseNumber(figure.replace(/[ \u00A0\u2009\u202F]/g, ''));
  return value === null ? null : { value, rest: rest.trim() };
}

export function formatPoint(value: number, decimals: number, separator = ','): string {
  const [whole, fraction = ''] = Math.abs(value).toFixed(Math.min(decimals, 2)).split('.');
  const digits = fraction.replace(/0+$/, '');
  return (value < 0 ? MINUS : '') + fmtNumber(Number(whole)) + (digits && separator + digits);
}

/** A figure for display: a true minus sign and no-break spaces. */
export function tidyFigure(text: string): string {
  const tidy = text
    .trim()
    .replace(/^-(?=\s?\d)/, MINUS)
    .replace(/(\d)\s+%/g, '$1%');
  // A sentence in place of a figure would break within its words instead.
  return tidy.length > LONGEST_FIGURE ? tidy : tidy.replaceAll(' ', NBSP);
}

/** A text in whose figures no line can end. */
export function unbrokenFigures(text: string): string {
  return text.replace(/(?<=\d)[ \u2009](?=\d{3}(?!\d)|[%₸₽$€])|(?<=[≈₸₽$€]) (?=\d)/g, NBSP);
}
