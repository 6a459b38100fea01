/*
 * Matches a whole cell, stripped of its marks, against one pattern for figures and a narrower one
 * for changes.
 */
import { FIGURE, SIGN } from './figures';
import { stripMarks } from './marks';

const POINTS = String.raw`п\.\s?п\.?`;
/**
 * Without digits, colons and slashes, the rest of "12:30" or "1/2" can't pass as a unit.
 */
const UNIT = String.raw`[^\s\d:/]`;

const NUMERIC = new RegExp(
  String.raw`^[+\-\u2212\u2013±×~≈]?\s?${FIGURE}(?:\s?(?:%|${POINTS}|${UNIT}{1,8}))?(?:\s${UNIT}{1,4})?$`,
);
const CHANGE = new RegExp(
  String.raw`^(?:${SIGN}\s?${FIGURE}\s?(?:%|${POINTS})|[×xX]\s?\d+(?:[.,]\d+)?)$`,
);

/** "12 345 ₸", "1,2 млн ₸" and "45%", but no time, fraction or full date. */
export function isNumericCell(text: string): boolean {
  return NUMERIC.test(stripMarks(text).trim());
}

/** "+3 п.п.", "−3,2%" and "×1,5". */
export function isChangeCell(text: string): boolean {
  return CHANGE.test(stripMarks(text).trim());
}
