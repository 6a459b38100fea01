import { mkdir, readFile } from 'node:fs/promises';
import path from 'node:path';
import sharp, { type Sharp } from 'sharp';
import { MONOGRAMS, monogramLetters } from './monogram.ts';

/** Exports the client's pictures from their sources in assets/drawings: `npm run make:drawings`. */

type Picture = {
  /** Names the file in assets. */
  name: string;
  size: number;
  /** Layers, bottom first. */
  layers: string[];
  /** How large the sources are drawn around the centre; 1 fills the picture. */
  scale?: number;
  /** The corner radius, as a share of the size. */
  corner?: number;
  /** White throughout: Android shows only the shape of a notification's icon. */
  white?: boolean;
};

const LOGO = ['logo-ground', 'logo-mark'];

const PICTURES: Picture[] = [
  { name: 'spinner/arc', size: 192, layers: ['spinner-arc'] },
  { name: 'pelmora-logo-symbol', size: 512, layers: LOGO },
  { name: 'app-icon', size: 1024, layers: LOGO },
  { name: 'favicon', size: 96, layers: LOGO, corner: 0.28 },
  // Adaptive icon layers: Android masks them to their middle two thirds.
  { name: 'adaptive-ground', size: 432, layers: ['logo-ground'] },
  { name: 'adaptive-mark', size: 432, layers: ['logo-mark'], scale: 0.7 },
  { name: 'push-mark', size: 96, layers: ['logo-mark'], scale: 1.45, white: true },
  { name: 'splash', size: 768, layers: ['logo-mark'], scale: 1.5 },
];

/** The pictures on the sheet of empty lists, four in a row. */
const EMPTY_STATES = [
  'chats',
  'dashboards',
  'learning',
  'pulse',
  'payments',
  'schedules',
  'rules',
  'objects',
];
const EMPTY_STATE_SIZE = 504;

/** The orbs of the tour: a data system's monogram, or a kind of file. */
const ORBS = {
  postgresql: MONOGRAMS.postgresql,
  'google-sheets': MONOGRAMS.gsheets,
  iiko: MONOGRAMS.iiko,
  '1c': MONOGRAMS['1c'],
  '2gis': MONOGRAMS['2gis'],
  'yandex-maps': MONOGRAMS['yandex-maps'],
  excel: { letters: 'XLS', color: '#14907E' },
  pdf: { letters: 'PDF', color: '#DE4A78' },
  rkeeper: MONOGRAMS.rkeeper,
};
const ORB_SIZE = 210;
/** For one letter, two and three. */
const LETTER_SIZES = [110, 86, 58];

const EXACT = { compressionLevel: 9 };
/** A third of the file size with no visible loss. */
const FEW_COLOURS = { palette: true, quality: 95, effort: 10, dither: 1 };

const assets = path.join(import.meta.dirname, '../../assets');

await Promise.all([
  ...PICTURES.map(async (picture) => save(picture.name, sharp(await drawn(picture)).png(EXACT))),
  ...EMPTY_STATES.map(saveEmptyState),
  ...Object.entries(ORBS).map(saveOrb),
]);

async function save(name: string, picture: Sharp) {
  const target = path.join(assets, `${name}.png`);
  await mkdir(path.dirname(target), { recursive: true });
  await picture.toFile(target);
  console.log(path.relative(process.cwd(), target));
}

async function saveEmptyState(name: string, index: number) {
  const cell = { x: (index % 4) * 240, y: Math.floor(index / 4) * 240, side: 240 };
  await save(`empty/blue-soft-3d-v2/${name}`, await cutOut('empty-states', cell, EMPTY_STATE_SIZE));
}

async function saveOrb([name, monogram]: [string, (typeof ORBS)[keyof typeof ORBS]]) {
  const drawing = await readFile(path.join(assets, 'drawings', 'integration-orb.svg'), 'utf8');
  const glass = drawing.replace('currentColor', monogram.color);
  const letters = await monogramLetters(monogram, LETTER_SIZES[monogram.letters.length - 1] ?? 0);
  const orb = await sharp(Buffer.from(glass), { density: (72 * ORB_SIZE) / 100 })
    .resize(ORB_SIZE, ORB_SIZE)
    .composite([{ input: letters }])
    .png()
    .toBuffer();
  await save(`integration-orbs/${name}-orb`, sharp(orb).png(FEW_COLOURS));
}

/** One square cell of a drawing that holds several pictures. */
async function cutOut(
  source: string,
  { x, y, side }: Record<'x' | 'y' | 'side', number>,
  size: number,
) {
  const sheet = await readFile(path.join(assets, 'drawings', `${source}.svg`), 'utf8');
  const cell = sheet.replace(/viewBox="[^"]*"/, `viewBox="${x} ${y} ${side} ${side}"`);
  return sharp(Buffer.from(cell), { density: (72 * size * 2) / side })
    .resize(size, size)
    .png(FEW_COLOURS);
}

async function drawn({ size, layers, scale = 1, corner, white }: Picture): Promise<Buffer> {
  const drawings = await Promise.all(layers.map((layer) => rasterised(layer, size, scale)));
  const clip = corner === undefined ? [] : [square(size, `rx="${size * corner}"`)];
  return sharp({ create: { width: size, height: size, channels: 4, background: '#0000' } })
    .composite([
      ...drawings.map((input) => ({ input })),
      ...clip.map((input) => ({ input, blend: 'dest-in' as const })),
      ...(white ? [{ input: square(size, 'fill="#fff"'), blend: 'atop' as const }] : []),
    ])
    .png()
    .toBuffer();
}

async function rasterised(layer: string, size: number, scale: number): Promise<Buffer> {
  const source = path.join(assets, 'drawings', `${layer}.svg`);
  const { width = size } = await sharp(source).metadata();
  const side = Math.round(size * scale);
  const margin = Math.abs(size - side) / 2;
  const [before, after] = [Math.floor(margin), Math.ceil(margin)];
  // Drawn larger and then reduced: curves and gradients come out smoother.
  const drawing = sharp(source, { density: (72 * side * 2) / width }).resize(side, side);
  if (side <= size) {
    const background = '#0000';
    return drawing
      .extend({ top: before, left: before, bottom: after, right: after, background })
      .png()
      .toBuffer();
  }
  return drawing.extract({ left: before, top: before, width: size, height: size }).png().toBuffer();
}

function square(size: number, look: string): Buffer {
  return Buffer.from(
    `<svg width="${size}" height="${size}"><rect width="100%" height="100%" ${look}/></svg>`,
  );
}
