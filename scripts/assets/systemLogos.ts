/*
 * Renders one PNG plate for each entry of MONOGRAMS and names the file after the entry's key. An
 * SVG tile in the entry's colour, with a light that fades downwards, goes first, and the letters
 * are composited on top.
 */
import { mkdir } from 'node:fs/promises';
import path from 'node:path';
import sharp from 'sharp';
import { MONOGRAMS, monogramLetters } from './monogram.ts';

/** Draws a monogram for each data system into assets/systems: `npm run make:logos`. */

/** The largest plate shows its logo at 48 points. */
const SIDE = 144;

const assets = path.join(import.meta.dirname, '../../assets');
await mkdir(path.join(assets, 'systems'), { recursive: true });

for (const [file, monogram] of Object.entries(MONOGRAMS)) {
  const { letters, color } = monogram;
  const tile = `<svg width="${SIDE}" height="${SIDE}">
    <linearGradient id="light" x2="0" y2="1">
      <stop stop-color="#fff" stop-opacity=".2"/><stop offset="1" stop-color="#fff" stop-opacity="0"/>
    </linearGradient>
    <rect width="100%" height="100%" rx="${SIDE * 0.26}" fill="${color}"/>
    <rect width="100%" height="100%" rx="${SIDE * 0.26}" fill="url(#light)"/>
  </svg>`;
  // Two or more letters pass 72 and a single one 98, as a longer text takes more of the plate's
  // width.
  const text = await monogramLetters(monogram, letters.length > 1 ? 72 : 98);
  await sharp(Buffer.from(tile))
    .composite([{ input: text }])
    .png({ palette: true })
    .toFile(path.join(assets, 'systems', `${file}.png`));
}
