import { mkdir } from 'node:fs/promises';
import path from 'node:path';
import sharp from 'sharp';

/** Draws a monogram for each data system into assets/systems: `node scripts/assets/systemLogos.ts`. */

const MONOGRAMS: [file: string, letters: string, color: string, ink?: string][] = [
  ['iiko', 'i', '#F05623'],
  ['iiko-realtime', 'iR', '#F05623'],
  ['iikocard', 'iC', '#F05623'],
  ['rkeeper', 'rk', '#C6303E'],
  ['yandex-maps', 'Я', '#F5C518', '#3A2C00'],
  ['2gis', '2Г', '#2AB748'],
  ['1c', '1C', '#E8A820', '#3A2C00'],
  ['fitbase', 'Fb', '#1F6BFF'],
  ['macdent', 'M', '#2F7DD1'],
  ['qonaq', 'Q', '#3448F4'],
  ['gsheets', 'GS', '#1EA362'],
  ['postgresql', 'PG', '#336791'],
  ['ozon', 'Oz', '#005BFF'],
  ['meta-ads', 'Ma', '#2B6BE4'],
  ['instagram', 'Ig', '#C9388A'],
];

/** The largest plate shows its logo at 48 points. */
const SIDE = 144;

const assets = path.join(import.meta.dirname, '../../assets');
await mkdir(path.join(assets, 'systems'), { recursive: true });

for (const [file, letters, color, ink = '#FFFFFF'] of MONOGRAMS) {
  const tile = `<svg width="${SIDE}" height="${SIDE}">
    <linearGradient id="light" x2="0" y2="1">
      <stop stop-color="#fff" stop-opacity=".2"/><stop offset="1" stop-color="#fff" stop-opacity="0"/>
    </linearGradient>
    <rect width="100%" height="100%" rx="${SIDE * 0.26}" fill="${color}"/>
    <rect width="100%" height="100%" rx="${SIDE * 0.26}" fill="url(#light)"/>
  </svg>`;
  const text = {
    text: `<span foreground="${ink}">${letters}</span>`,
    font: `Golos Text Bold ${letters.length > 1 ? 72 : 98}`,
    fontfile: path.join(assets, 'fonts/GolosText_700Bold.ttf'),
    rgba: true,
  };
  await sharp(Buffer.from(tile))
    .composite([{ input: await sharp({ text }).trim().png().toBuffer() }])
    .png({ palette: true })
    .toFile(path.join(assets, 'systems', `${file}.png`));
}
