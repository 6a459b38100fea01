/** The shapes of the tab glyphs, shared by the tab bar and the pages that picture it. */

export const BARS = [10.8, 17.4, 15.4, 9.2].map((height, index) => ({
  x: 1 + index * 6.4,
  height,
}));

export const REAR_BUBBLE =
  'M6.5 1H16a5.5 5.5 0 0 1 5.5 5.5v3.6a5.5 5.5 0 0 1-5.5 5.5H9.8L6.2 19.8v-2.4q0-1.7-1.5-2.1A5.5 5.5 0 0 1 1 10.1V6.5A5.5 5.5 0 0 1 6.5 1Z';

export const FRONT_BUBBLE =
  'M18.5 9h8a5.5 5.5 0 0 1 5.5 5.5v2a5.5 5.5 0 0 1-3.7 5.2q-1.5.4-1.5 2.1v1.8L22.4 22h-3.9a5.5 5.5 0 0 1-5.5-5.5v-2A5.5 5.5 0 0 1 18.5 9Z';

export const BUBBLE =
  'M7.5 1h11A6.5 6.5 0 0 1 25 7.5v5.4a6.5 6.5 0 0 1-6.5 6.5H12l-4.6 4.2v-2.4q0-1.7-1.7-2.1A6.5 6.5 0 0 1 1 12.9V7.5A6.5 6.5 0 0 1 7.5 1Z';

export const SHOULDERS =
  'M4.95 19.37C6.2 16.5 8.9 15 12 15s5.8 1.5 7.05 4.37a10.2 10.2 0 0 1-14.1 0Z';
