import { inEveryLanguage, type Language } from '../../../service/language.ts';
import type { Box, DrawnText } from './drawnTexts.ts';
import { allWordings, isTextKey, withoutCounts } from './wordings.ts';

const WORDINGS = inEveryLanguage(allWordings);
const IN_LATIN: ReadonlySet<Language> = new Set(['en', 'uz', 'tr']);

const RAW_VALUE = /\{\w+\}|\b(undefined|NaN|null)\b|\[object |Invalid Date/;
/** Names that the service sends as they are, and that a demo's texts hold too. */
const SAMPLE_NAME = /^(Mindal|Tal Market|AB)$/;
const SAMPLE_DASHBOARD = /^(All restaurants|Tüm restoranlar)$/;
const ENGLISH_WORD = /(^|\s)(the|and|to|of|for|with|is|are|not|your|you|this)\s/i;

/** What is wrong with the texts on a screen, one line each. */
export function textProblems(texts: DrawnText[], labels: string[], language: Language): string[] {
  const words = new Set([...texts.map(({ text }) => text), ...labels]);
  return [
    ...[...words].flatMap((text) => wordingProblem(text, language) ?? []),
    ...texts.flatMap((drawn) => layoutProblem(drawn, language) ?? []),
    ...overlaps(texts),
  ];
}

const isOwn = (text: string, language: Language) => WORDINGS[language].has(withoutCounts(text));

function wordingProblem(text: string, language: Language): string | undefined {
  if (isTextKey(text) || RAW_VALUE.test(text)) return `raw: "${text}"`;
  if (isOwn(text, language) || SAMPLE_NAME.test(text) || !/\p{L}/u.test(text)) return undefined;
  if (language !== 'en' && (isOwn(text, 'en') || ENGLISH_WORD.test(text)))
    return `English: "${text}"`;
  const isRussian = IN_LATIN.has(language) ? /[а-я]{3}/i.test(text) : isOwn(text, 'ru');
  if (isRussian) return `Russian: "${text}"`;
  return undefined;
}

function layoutProblem(drawn: DrawnText, language: Language): string | undefined {
  const { text } = drawn;
  if (drawn.cutAtSide) return `clipped: "${text}"`;
  // Names and previews may be of any length; our own texts have to fit.
  if (!isOwn(text, language) || SAMPLE_DASHBOARD.test(text)) return undefined;
  if (drawn.truncated) return `truncated: "${text}"`;
  if (drawn.cutAtEnd) return `clipped: "${text}"`;
  return drawn.brokenWord && `broken word: "${drawn.brokenWord}" in "${text}"`;
}

function overlaps(texts: DrawnText[]): string[] {
  const seen = texts.filter(({ lines }) => lines.length > 0);
  return seen.flatMap((one, index) =>
    seen
      .slice(index + 1)
      // The same text twice is a shadow, a shimmer or a cross-fade.
      .filter((other) => other.text !== one.text)
      .filter((other) => one.lines.some((a) => other.lines.some((b) => intersect(a, b))))
      .map((other) => `overlap: "${one.text}" and "${other.text}"`),
  );
}

function intersect(a: Box, b: Box): boolean {
  const width = Math.min(a.right, b.right) - Math.max(a.left, b.left);
  const height = Math.min(a.bottom, b.bottom) - Math.max(a.top, b.top);
  // The boxes of tightly set lines touch without their letters doing so.
  return width > 2 && height > 0.45 * Math.min(a.bottom - a.top, b.bottom - b.top);
}
