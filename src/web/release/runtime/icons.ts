/*
 * Keeps the outlines of the icons as path data and wraps the one asked for in SVG markup.
 */
import { GEAR_PATH } from '../../../lib/pages/gearPath';

/**
 * Coordinates refer to the 24 by 24 view box in `icon`, whatever size is shown. The tiny `h.01`
 * strokes in `list` become dots through the round line caps.
 */
const PATHS = {
  clip: 'm20 11.5-8 8a5 5 0 0 1-7-7L13.5 4a3.3 3.3 0 0 1 4.7 4.7l-8.4 8.4a1.65 1.65 0 0 1-2.4-2.3L15 7.2',
  mic: 'M9 6a3 3 0 0 1 6 0v5a3 3 0 0 1-6 0zM5.5 11a6.5 6.5 0 0 0 13 0M12 17.5V21',
  up: 'M12 19V5m-6 6 6-6 6 6',
  down: 'M12 4v11m-5-5 5 5 5-5M5 20h14',
  chev: 'm6 9 6 6 6-6',
  x: 'm6 6 12 12M18 6 6 18',
  check: 'm5 12.5 4.5 4.5L19 7.5',
  back: 'm14.5 5-7 7 7 7',
  plus: 'M12 5v14M5 12h14',
  list: 'M9 6.5h11M9 12h11M9 17.5h11M4.5 6.5h.01M4.5 12h.01M4.5 17.5h.01',
  search: 'M4 11a7 7 0 1 0 14 0 7 7 0 0 0-14 0m12 5 4 4',
  chat: 'M8 4.5h8a4.5 4.5 0 0 1 4.5 4.5v3.5A4.5 4.5 0 0 1 16 17h-4.5L7 20.5v-3.6a4.5 4.5 0 0 1-3.5-4.4V9A4.5 4.5 0 0 1 8 4.5',
  share: 'M12 15V3.5m-4 4 4-4 4 4M8 11H5.5v9h13v-9H16',
  sound: 'M4 9.5v5h3.5l4.5 4v-13l-4.5 4zM15.5 9a4 4 0 0 1 0 6M18 6a8 8 0 0 1 0 12',
  gear: GEAR_PATH,
};

export type IconName = keyof typeof PATHS;

/** A line icon in the current text colour. */
export function icon(name: IconName, size = 22): string {
  // The stroke scales with the icon: 1.8 units are 1.8 pixels at size 24 and 1.65 at the default
  // 22.
  return `<svg class="icon-${name}" width="${size}" height="${size}" viewBox="0 0 24 24" fill="none" stroke="currentColor" stroke-width="1.8" stroke-linecap="round" stroke-linejoin="round"><path d="${PATHS[name]}"/></svg>`;
}
