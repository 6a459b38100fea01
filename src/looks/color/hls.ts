/*
 * Converts colours between hex, RGB and hue-lightness-saturation, and measures their brightness
 * and contrast. Channels stay fractional between the steps and are rounded once, in `hexOf`, which
 * also brings them into range. Hue is a fraction of a turn when it comes out of `rgbToHls`, but
 * `hlsHex` takes degrees, so callers multiply by 360 in between.
 */
import { clamp } from '@/lib/clamp.ts';

/** Red, green and blue from 0 to 255; not necessarily whole numbers. */
export type Rgb = readonly [number, number, number];

export function isHexColor(value: unknown): value is `#${string}` {
  return typeof value === 'string' && /^#[0-9a-f]{6}$/i.test(value);
}

/**
 * Check with `isHexColor` first: text without hex digits parses to NaN, which the bit operations
 * silently turn into black.
 */
export function rgbOf(hex: string): Rgb {
  const value = Number.parseInt(hex.slice(1), 16);
  return [(value >> 16) & 255, (value >> 8) & 255, value & 255];
}

export function mapRgb([r, g, b]: Rgb, change: (channel: number) => number): Rgb {
  return [change(r), change(g), change(b)];
}

/** Upper-case "#RRGGBB". Halves round to even, as on the server, so both sides get the same colours. */
export function hexOf(rgb: Rgb): string {
  // Rounding comes before `toString(16)`, which would otherwise write a fraction into the digits.
  const digits = rgb.map((channel) =>
    clamp(roundHalfToEven(channel), 0, 255).toString(16).padStart(2, '0'),
  );
  return `#${digits.join('').toUpperCase()}`;
}

/** Hue, lightness and saturation, each from 0 to 1. */
export function rgbToHls(rgb: Rgb): [number, number, number] {
  const unit = mapRgb(rgb, (channel) => channel / 255);
  const [max, min] = [Math.max(...unit), Math.min(...unit)];
  const lightness = (max + min) / 2;
  // Greys have no hue, and the divisions below would be by zero.
  if (max === min) return [0, lightness, 0];
  const saturation = (max - min) / (lightness <= 0.5 ? max + min : 2 - max - min);
  const [rc, gc, bc] = mapRgb(unit, (channel) => (max - channel) / (max - min));
  // The strongest channel picks the third of the colour wheel. Pure blue gives 4 + 1 - 1 = 4
  // sixths; a red with some blue comes out negative, and `wrap` moves it to just below 1.
  const sixths = unit[0] === max ? bc - gc : unit[1] === max ? 2 + rc - bc : 4 + gc - rc;
  return [wrap(sixths / 6), lightness, saturation];
}

export function hlsHex(hueDegrees: number, saturation: number, lightness: number): string {
  const [s, l] = [clamp(saturation, 0, 1), clamp(lightness, 0, 1)];
  // The remainder of a negative number is negative in JavaScript, hence the second one: -2 becomes
  // 358.
  const hue = (((hueDegrees % 360) + 360) % 360) / 360;
  // `q` is the strongest channel and `p` the weakest; `channel` ramps between them.
  const q = l <= 0.5 ? l * (1 + s) : l + s - l * s;
  const p = 2 * l - q;
  const channel = (x: number) => {
    if (x < 1 / 6) return p + (q - p) * 6 * x;
    if (x < 1 / 2) return q;
    return x < 2 / 3 ? p + (q - p) * (2 / 3 - x) * 6 : p;
  };
  return hexOf(mapRgb([hue + 1 / 3, hue, hue - 1 / 3], (x) => channel(wrap(x)) * 255));
}

/** Perceived brightness, on the scale of the channels. */
export function luma([r, g, b]: Rgb): number {
  return 0.2126 * r + 0.7152 * g + 0.0722 * b;
}

/** The contrast ratio of WCAG 2, from 1 to 21. */
export function contrast(a: Rgb, b: Rgb): number {
  // Contrast needs linear light, whereas `desaturate` applies `luma` to the channels as they are.
  const [first, second] = [luma(mapRgb(a, linear)), luma(mapRgb(b, linear))];
  return (Math.max(first, second) + 0.05) / (Math.min(first, second) + 0.05);
}

/** Nearly grey: 15 % of the colour stays. */
export function desaturate(hex: string): string {
  const rgb = rgbOf(hex);
  const grey = luma(rgb);
  return hexOf(mapRgb(rgb, (channel) => Math.round(grey + (channel - grey) * 0.15))).toLowerCase();
}

/**
 * The sRGB transfer curve, from 0–255 to linear light from 0 to 1.
 */
function linear(channel: number): number {
  const c = channel / 255;
  return c <= 0.04045 ? c / 12.92 : ((c + 0.055) / 1.055) ** 2.4;
}

/**
 * Floor rather than truncation, so that -0.25 becomes 0.75.
 */
function wrap(turns: number): number {
  return turns - Math.floor(turns);
}

/**
 * `Math.round` takes halves up, so only an odd result of a half is stepped back: 22.5 gives 23,
 * then 22, while 23.5 stays 24.
 */
function roundHalfToEven(value: number): number {
  const rounded = Math.round(value);
  return rounded - value === 0.5 && rounded % 2 !== 0 ? rounded - 1 : rounded;
}
