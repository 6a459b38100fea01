import { colors } from '@/ui/tokens/colors';
import { isHexColor, rgbOf } from './color/hls';

/** Up to three ways to abbreviate a name: two initials, its first two letters, its first letter. */
export function letterIdeas(name: string): string[] {
  const [first, second] = name
    .split(/[«»"'().,\s\-–—&]+/)
    .filter((word) => word.length > 2 || /\d|^[A-ZА-ЯЁ]+$/.test(word));
  if (first === undefined) return [];
  const initials = second === undefined ? [] : [start(first, 1) + start(second, 1)];
  return [...new Set([...initials, start(first, 2), start(first, 1)].map(cleanLetters))];
}

export function cleanLetters(text: string): string {
  return start(text.replace(/\s/g, '').toUpperCase(), 2);
}

/** The colour of letters on a tile. Its amber differs from the palette's ink on purpose. */
export function lettersInk(color: string): string {
  if (color === 'amber') return '#4A3000';
  if (color === 'neutral') return colors.text;
  if (!isHexColor(color)) return '#FFFFFF';
  const [r, g, b] = rgbOf(color);
  // In whole numbers: with fractions, a grey of exactly 170 could land on either side.
  return 299 * r + 587 * g + 114 * b > 170_000 ? colors.text : '#FFFFFF';
}

/** By code point: cutting by UTF-16 unit would leave half of an emoji. */
function start(text: string, count: number): string {
  return Array.from(text).slice(0, count).join('');
}
