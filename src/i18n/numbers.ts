import { getLocale } from './locale';

export const NBSP = '\u00A0';
const MINUS = '\u2212';

/** "1 234 567", with spaces that never break a line. */
export function fmtNumber(value: number): string {
  const digits = String(Math.abs(value)).replace(/\B(?=(\d{3})+(?!\d))/g, NBSP);
  return (value < 0 ? MINUS : '') + digits;
}

export function fmtMoney(value: number, currency = '₸'): string {
  return fmtNumber(value) + NBSP + currency;
}

/** Millions without their unit, always with a comma. */
export function fmtMillions(value: number, digits = 1): string {
  return withComma((value / 1_000_000).toFixed(digits));
}

/** A change in percent with its sign, always with a comma. */
export function fmtPercent(value: number): string {
  if (value === 0) return '0%';
  return (value > 0 ? '+' : MINUS) + withComma(String(Math.abs(value))) + '%';
}

export function fmtDecimal(value: number, digits = 1): string {
  const text = value.toFixed(digits);
  return getLocale() === 'en' ? text : withComma(text);
}

/** The Russian choice between "точка", "точки" and "точек". */
export function plural<T>(count: number, [one, few, many]: readonly [T, T, T]): T {
  const [ones, tens] = [count % 10, count % 100];
  if (ones === 1 && tens !== 11) return one;
  return ones >= 2 && ones <= 4 && (tens < 12 || tens > 14) ? few : many;
}

function withComma(text: string): string {
  return text.replace('.', ',');
}
