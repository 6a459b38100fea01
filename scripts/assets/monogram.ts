/*
 * Holds the letters and colours of each data system and draws the letters as a PNG. Only the ink
 * is used in drawing them; `color` is for the caller, which paints the ground beneath.
 */
import path from 'node:path';
import sharp from 'sharp';

/**
 * Without `ink` the letters are white.
 */
type Monogram = { letters: string; color: string; ink?: string };

/**
 * For the yellow and amber grounds, on which white letters would be hard to read.
 */
const DARK = '#3A2C00';

/** What stands for each data system, wherever the client shows it. */
export const MONOGRAMS = {
  iiko: { letters: 'i', color: '#F05623' },
  'iiko-realtime': { letters: 'iR', color: '#F05623' },
  iikocard: { letters: 'iC', color: '#F05623' },
  rkeeper: { letters: 'rk', color: '#C6303E' },
  'yandex-maps': { letters: 'Я', color: '#F5C518', ink: DARK },
  '2gis': { letters: '2Г', color: '#2AB748' },
  '1c': { letters: '1C', color: '#E8A820', ink: DARK },
  fitbase: { letters: 'Fb', color: '#1F6BFF' },
  macdent: { letters: 'M', color: '#2F7DD1' },
  qonaq: { letters: 'Q', color: '#3448F4' },
  gsheets: { letters: 'GS', color: '#1EA362' },
  postgresql: { letters: 'PG', color: '#336791' },
  ozon: { letters: 'Oz', color: '#005BFF' },
  'meta-ads': { letters: 'Ma', color: '#2B6BE4' },
  instagram: { letters: 'Ig', color: '#C9388A' },
} satisfies Record<string, Monogram>;

const font = path.join(import.meta.dirname, '../../assets/fonts/GolosText_700Bold.ttf');

/** The letters as a picture that fits them tightly. */
export function monogramLetters({ letters, ink = '#FFFFFF' }: Monogram, size: number) {
  // Pango reads this as markup, so letters such as & or < would have to be written as entities.
  const text = `<span foreground="${ink}">${letters}</span>`;
  // Trimming removes the empty edge around the glyphs, so a caller that centres the picture
  // centres the visible letters.
  return sharp({ text: { text, font: `Golos Text Bold ${size}`, fontfile: font, rgba: true } })
    .trim()
    .png()
    .toBuffer();
}
