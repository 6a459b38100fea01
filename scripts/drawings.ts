import { mkdir } from 'node:fs/promises';
import path from 'node:path';
import sharp from 'sharp';

/** Exports the client's pictures from their sources in assets/drawings: `node scripts/drawings.ts`. */

type Picture = {
  /** Names the file in assets. */
  name: string;
  size: number;
  /** Sources, the lowest first. */
  layers: string[];
  /** How large the sources are drawn around the centre; 1 fills the picture. */
  scale?: number;
  /** The corner radius, as a share of the size. */
  corner?: number;
};

const LOGO = ['logo-ground', 'logo-mark'];

const PICTURES: Picture[] = [
  { name: 'spinner/arc', size: 192, layers: ['spinner-arc'] },
  { name: 'pelmora-logo-symbol', size: 512, layers: LOGO },
  { name: 'app-icon', size: 1024, layers: LOGO },
  { name: 'favicon', size: 96, layers: LOGO, corner: 0.28 },
  // Android shows the middle two thirds of these two, in a shape of its own.
  { name: 'adaptive-ground', size: 432, layers: ['logo-ground'] },
  { name: 'adaptive-mark', size: 432, layers: ['logo-mark'], scale: 0.7 },
  { name: 'splash', size: 768, layers: ['logo-mark'], scale: 1.5 },
];

const assets = path.join(import.meta.dirname, '..', 'assets');

for (const picture of PICTURES) {
  const target = path.join(assets, `${picture.name}.png`);
  await mkdir(path.dirname(target), { recursive: true });
  await sharp(await drawn(picture))
    .png({ compressionLevel: 9 })
    .toFile(target);
  console.log(path.relative(process.cwd(), target));
}

async function drawn({ size, layers, scale = 1, corner }: Picture): Promise<Buffer> {
  const drawings = await Promise.all(layers.map((layer) => rasterised(layer, size, scale)));
  const clip = corner === undefined ? [] : [roundedSquare(size, corner)];
  return sharp({ create: { width: size, height: size, channels: 4, background: '#0000' } })
    .composite([
      ...drawings.map((input) => ({ input })),
      ...clip.map((input) => ({ input, blend: 'dest-in' as const })),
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

function roundedSquare(size: number, corner: number): Buffer {
  return Buffer.from(
    `<svg width="${size}" height="${size}"><rect width="100%" height="100%" rx="${size * corner}"/></svg>`,
  );
}
