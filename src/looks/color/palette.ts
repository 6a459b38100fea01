/*
 * Holds the named look colours and turns any colour value into a two-stop gradient. A name takes
 * its stops from the table, "#RRGGBB" gets them computed from its own lightness, and everything
 * else ends up as blue, so callers may pass unchecked values.
 */
import { clamp } from '@/lib/clamp.ts';
import { hlsHex, isHexColor, rgbOf, rgbToHls } from './hls.ts';

export const SCHEDULE_AVATAR_COLORS = [
  'blue',
  'violet',
  'teal',
  'coral',
  'amber',
  'graphite',
  'neutral',
] as const;

export type PaletteColor = (typeof SCHEDULE_AVATAR_COLORS)[number];

/** The top and the bottom stop. */
export type Gradient = readonly [string, string];

/**
 * The `Record` type makes a name without an entry here a compile error.
 */
export const SCHEDULE_AVATAR_PALETTE: Record<PaletteColor, { background: Gradient; ink: string }> =
  {
    blue: { background: ['#5670FF', '#2E45ED'], ink: '#FFFFFF' },
    violet: { background: ['#A16BFF', '#7447E7'], ink: '#FFFFFF' },
    teal: { background: ['#38C9BA', '#15968C'], ink: '#FFFFFF' },
    coral: { background: ['#FF7A6E', '#E94C59'], ink: '#FFFFFF' },
    amber: { background: ['#FFD76B', '#EFA72F'], ink: '#3B2A0B' },
    graphite: { background: ['#657088', '#333D53'], ink: '#FFFFFF' },
    neutral: { background: ['#FBFCFF', '#E5E9F3'], ink: '#4C5872' },
  };

export const AVATAR_COLOR_LABELS = {
  blue: 'pulse.colorBlue',
  violet: 'pulse.colorViolet',
  teal: 'pulse.colorTeal',
  coral: 'pulse.colorCoral',
  amber: 'pulse.colorAmber',
  graphite: 'pulse.colorGraphite',
  neutral: 'pulse.colorNeutral',
} as const;

/** Lightness offsets of an own colour's two stops, and their limits, in percent. */
export const AGENT_ICON_GRADIENT = { top: 6, bottom: -6, min: 4, max: 97 };

/**
 * Compares with the list instead of looking up a key, so inherited property names such as
 * "toString" don't pass.
 */
export function isPaletteColor(value: unknown): value is PaletteColor {
  return SCHEDULE_AVATAR_COLORS.some((name) => name === value);
}

/** Whether a look may carry this colour: a palette name or "#RRGGBB". */
export function isIconColor(value: unknown): value is string {
  return isPaletteColor(value) || isHexColor(value);
}

/** Blue for anything that is not a palette name. */
export function paletteEntry(color: unknown) {
  return SCHEDULE_AVATAR_PALETTE[isPaletteColor(color) ? color : 'blue'];
}

/**
 * An own colour keeps its hue and saturation; only the lightness differs between the stops.
 */
export function colorGradient(color: unknown): Gradient {
  if (!isHexColor(color)) return paletteEntry(color).background;
  const [hue, lightness, saturation] = rgbToHls(rgbOf(color));
  const { top, bottom, min, max } = AGENT_ICON_GRADIENT;
  // The limits keep the stops apart at the extremes: white gets 97 and 94 percent instead of 106
  // and 94, black 6 and 4 instead of 6 and -6.
  const stop = (offset: number) =>
    hlsHex(hue * 360, saturation, clamp(lightness * 100 + offset, min, max) / 100);
  return [stop(top), stop(bottom)];
}
