// With extensions, because scripts/icons paints the field's picture from this file under plain Node.
import { clamp } from '@/lib/clamp.ts';
import { hlsHex, isHexColor, rgbOf, rgbToHls } from './hls.ts';
import { AGENT_ICON_GRADIENT, colorGradient } from './palette.ts';

/** The field's saturation, and its lightness at the top and at the bottom, in percent. */
const AGENT_ICON_FIELD = { s: 78, l0: 86, l1: 22 };

/** `u` runs across the hues and `v` down from light to dark, both from 0 to 1. */
export type FieldPoint = { u: number; v: number };

export function fieldColor(u: number, v: number): string {
  const { s, l0, l1 } = AGENT_ICON_FIELD;
  return hlsHex(u * 360, s / 100, (l0 - (l0 - l1) * v) / 100);
}

/** The point of the field that comes closest to a look colour. */
export function fieldPoint(color: string): FieldPoint {
  const own = isHexColor(color);
  const [hue, lightness] = rgbToHls(rgbOf(own ? color : colorGradient(color)[0]));
  const percent = lightness * 100 - (own ? 0 : AGENT_ICON_GRADIENT.top);
  const { l0, l1 } = AGENT_ICON_FIELD;
  return { u: hue, v: clamp((l0 - percent) / (l0 - l1), 0, 1) };
}
