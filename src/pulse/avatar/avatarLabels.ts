/*
 * Maps avatar glyph and colour names to translation keys, with a neutral label for names it
 * doesn't know.
 */
import type { TextKey } from '@/i18n/dictionary';
import { AVATAR_COLOR_LABELS, isPaletteColor } from '@/looks/color/palette';

const GLYPH_LABELS: Partial<Record<string, TextKey>> = {
  report: 'pulse.iconReport',
  spark: 'pulse.triggerSpark',
  wave: 'pulse.triggerWave',
  flag: 'pulse.triggerFlag',
  eye: 'pulse.triggerEye',
  bolt: 'pulse.triggerBolt',
  bell: 'pulse.triggerBell',
};

/**
 * The glyph `trigger` has no entry of its own and so reads as neutral too.
 */
export const glyphLabel = (glyph: string): TextKey => GLYPH_LABELS[glyph] ?? 'pulse.triggerNeutral';

export const colorLabel = (color: string): TextKey =>
  AVATAR_COLOR_LABELS[isPaletteColor(color) ? color : 'neutral'];
