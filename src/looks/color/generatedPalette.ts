import { WIDGET_THEME_TOKENS } from '@/ui/tokens/widgetTheme';
import { contrast, hexOf, hlsHex, isHexColor, mapRgb, rgbOf, rgbToHls, type Rgb } from './hls';

type Theme = keyof typeof WIDGET_THEME_TOKENS;

export const DEFAULT_ACCENT = '#2E45F0';

const SLOTS = [
  { darkShift: 0, saturation: 1, lightness: 0.335, lightShift: 0 },
  { darkShift: 14, saturation: 1, lightness: 0.375, lightShift: 18 },
  { darkShift: -9, saturation: 1.3, lightness: 0.34, lightShift: -14 },
  { darkShift: 5, saturation: 1.12, lightness: 0.34, lightShift: 9 },
  { darkShift: 0, saturation: 1, lightness: 0.22, lightShift: -4 },
  { darkShift: -5, saturation: 1.05, lightness: 0.32, lightShift: 4 },
] as const;

/** One of six widget backgrounds in the family of an accent colour, on which the theme's text stays readable. */
export function generatedPalette(theme: Theme, accent: string | null | undefined, index: number) {
  const [turns, , saturation] = rgbToHls(rgbOf(isHexColor(accent) ? accent : DEFAULT_ACCENT));
  const slot = SLOTS.at(index % SLOTS.length) ?? SLOTS[0];
  const hue = turns * 360;
  const stop = (hex: string) => hexOf(readable(theme, rgbOf(hex)));

  if (theme !== 'dark') {
    return {
      base: stop('#FFFFFF'),
      end: stop(hlsHex(hue + slot.lightShift, saturation * 1.2, 0.98)),
      theme,
    };
  }
  // Among yellows and greens a few degrees already make another colour.
  const shifted = hue + slot.darkShift * (hue >= 25 && hue <= 135 ? 0.3 : 1);
  const muted = Math.min(0.85, saturation * 0.74 * slot.saturation);
  return {
    base: stop(hlsHex(shifted, muted, slot.lightness)),
    end: stop(hlsHex(shifted - 2, muted, slot.lightness * 0.54)),
    theme,
  };
}

/** The colour, moved towards black or white in steps of 5 % until the theme's text has enough contrast on it. */
export function readable(theme: Theme, color: Rgb): Rgb {
  const target = theme === 'dark' ? 0 : 255;
  const foreground = rgbOf(WIDGET_THEME_TOKENS[theme]['--widget-foreground']);
  const muted = rgbOf(WIDGET_THEME_TOKENS[theme]['--widget-muted']);
  for (let step = 0; step <= 20; step += 1) {
    const moved = mapRgb(color, (channel) => channel + (target - channel) * 0.05 * step);
    if (contrast(moved, foreground) >= 4.5 && contrast(moved, muted) >= 3) return moved;
  }
  return [target, target, target];
}
