import { mkdir } from 'node:fs/promises';
import path from 'node:path';
import sharp from 'sharp';

export type SheetSet = { folder: string; grid: number; cell: number };

/** All sets are committed and packaged, so every kilobyte counts a few hundred times. */
const WEBP = { quality: 68, alphaQuality: 60, effort: 5 };

/** Writes one set of sheets under `root` and returns the files' paths relative to it. */
export async function writeSheets(root: string, pictures: string[], set: SheetSet) {
  const { folder, grid, cell } = set;
  await mkdir(path.join(root, folder), { recursive: true });
  const files = [];
  for (let first = 0; first < pictures.length; first += grid * grid) {
    const cells = pictures.slice(first, first + grid * grid).map(async (picture, index) => ({
      input: await sharp(picture).resize(cell, cell).ensureAlpha().raw().toBuffer(),
      raw: { width: cell, height: cell, channels: 4 as const },
      left: (index % grid) * cell,
      top: Math.floor(index / grid) * cell,
    }));
    const file: string = `${folder}/${files.length}.webp`;
    const side = grid * cell;
    await sharp({ create: { width: side, height: side, channels: 4, background: '#0000' } })
      .composite(await Promise.all(cells))
      .webp(WEBP)
      .toFile(path.join(root, file));
    files.push(file);
  }
  return files;
}

/** The offset that centres a lopsided picture, as fractions of its size; null when nobody would notice. */
export async function centringShift(picture: string): Promise<[number, number] | null> {
  const side = 64;
  const alpha = await sharp(picture)
    .resize(side, side)
    .ensureAlpha()
    .extractChannel(3)
    .raw()
    .toBuffer();
  const solid = [...alpha.keys()].filter((at) => (alpha[at] ?? 0) > 64);
  const offset = (places: number[]) => {
    const middle = (Math.min(...places) + Math.max(...places) + 1) / 2;
    return Number((0.5 - middle / side).toFixed(2));
  };
  const dx = offset(solid.map((at) => at % side));
  const dy = offset(solid.map((at) => Math.floor(at / side)));
  return Math.hypot(dx, dy) >= 0.03 ? [dx, dy] : null;
}
