import { mkdir } from 'node:fs/promises';
import path from 'node:path';
import sharp from 'sharp';

/** Draws the client's pictures from their sources in assets/drawings: `node scripts/drawings.ts`. */

type Export = { from: string; to: string; size: number };

const exports: Export[] = [{ from: 'spinner-arc', to: 'spinner/arc', size: 192 }];

const assets = path.join(import.meta.dirname, '..', 'assets');

for (const { from, to, size } of exports) {
  const source = path.join(assets, 'drawings', `${from}.svg`);
  const target = path.join(assets, `${to}.png`);
  await mkdir(path.dirname(target), { recursive: true });
  // Drawn four times as large and then reduced: curves and gradients come out smoother.
  const { width = size } = await sharp(source).metadata();
  await sharp(source, { density: (72 * size * 4) / width })
    .resize(size, size)
    .png({ compressionLevel: 9, palette: false })
    .toFile(target);
  console.log(`assets/${to}.png`);
}
