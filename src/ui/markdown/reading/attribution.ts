import { parseNumber } from './figures';
import { stripMarks } from './marks';

export type Rating = {
  /** What was rated; null for the visit as a whole. */
  label: string | null;
  value: number;
  valueText: string;
  scale: number | null;
};

/** The attribution line of a quoted review: author, place, date and ratings. */
export type ReviewMeta = { meta: string[]; main: Rating | null; aspects: Rating[] };

export function isReviewMeta(meta: object | null): meta is ReviewMeta {
  return meta !== null && 'aspects' in meta;
}

const TAIL = /^\s*(?:[\u2014\u2013]|-{1,3})\s+(\S.*)$/s;
// A day with its month would read as a rating: "05/12" is the fifth of December, not five of twelve.
const VALUE = String.raw`(?!0\d)\d+(?:[.,]\d+)?`;
const SCALE = String.raw`\s*(?:из|of|/)\s*([1-9]\d*)`;
const OVERALL = new RegExp(`^()(${VALUE})${SCALE}$`, 'iu');
const ASPECT = new RegExp(
  String.raw`^(\p{L}(?:[\p{L} -]*[\p{L}-])?)\s+(${VALUE})(?:${SCALE})?$`,
  'iu',
);
const DATE = /^\d{1,2}[./]\d{1,2}(?:[./]\d{2,4})?$/;

/** Reads "— гость · 12.03 · 4,5 из 5 · кухня 5"; null for a line that neither rates nor dates anything. */
export function parseAttribution(text: string): ReviewMeta | null {
  const tail = TAIL.exec(stripMarks(text))?.[1];
  if (tail === undefined) return null;

  const meta: string[] = [];
  const ratings: Rating[] = [];
  for (const part of attributionParts(tail)) {
    // The first part names the source, even when it looks like an aspect: "Гость 5".
    const rating = readRating(OVERALL, part) ?? (meta.length > 0 ? readRating(ASPECT, part) : null);
    if (rating) ratings.push(rating);
    else meta.push(part);
  }
  if (ratings.length === 0 && !meta.some((part) => DATE.test(part))) return null;

  const scaled = withCommonScale(ratings);
  const main = scaled.find((rating) => rating.label === null) ?? null;
  return { meta, main, aspects: scaled.filter((rating) => rating !== main) };
}

function attributionParts(tail: string): string[] {
  return tail
    .trim()
    .replace(/\.$/, '')
    .split(/[;·]|,(?=\s)/)
    .map((part) => part.trim())
    .filter((part) => part !== '');
}

function readRating(form: RegExp, part: string): Rating | null {
  const [, label = '', valueText = '', scaleText] = form.exec(part) ?? [];
  const value = parseNumber(valueText);
  const scale = scaleText === undefined ? null : Number(scaleText);
  if (value === null || (scale !== null && value > scale)) return null;
  return { label: label || null, value, valueText, scale };
}

/** A scale anywhere in the line applies to all of it; the default is five stars, if the ratings fit. */
function withCommonScale(ratings: Rating[]): Rating[] {
  const given = ratings.find((rating) => rating.scale !== null)?.scale;
  const common = given ?? (ratings.every((rating) => rating.value <= 5) ? 5 : null);
  return ratings.map((rating) => {
    const fits = common !== null && rating.value <= common;
    return { ...rating, scale: rating.scale ?? (fits ? common : null) };
  });
}
