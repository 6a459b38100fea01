import { isPaletteColor, paletteEntry, type Gradient } from '@/looks/color/palette';
import { withAlpha } from '@/ui/tokens/colors';

export const TILE_HEIGHT = 104;
export const TILE_GAP = 10;

const EXTRA_GRADIENTS: [string, Gradient][] = [
  ['sky', ['#63BDFF', '#1E80E0']],
  ['green', ['#3FD39B', '#0E9F74']],
];

/** Blue for a name that we don't know. */
export function tilePalette(name: string) {
  const { background, ink } = paletteEntry(isPaletteColor(name) ? name : 'blue');
  const gradient = EXTRA_GRADIENTS.find(([extra]) => extra === name)?.[1] ?? background;
  return { gradient, ink, deep: gradient[1], soft: withAlpha(gradient[1], 0.09) };
}

const SHORT_WORD = /(^|[\s(«])([a-zа-яё]{1,2}|\d+) (?=\S)/gi;

/** Keeps a short word or a number from ending a line. Twice, because a match consumes the next one's space. */
export function glueShortWords(text: string): string {
  return text.replace(SHORT_WORD, '$1$2\u00A0').replace(SHORT_WORD, '$1$2\u00A0');
}
