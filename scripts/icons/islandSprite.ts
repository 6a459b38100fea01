/*
 * Looks up each wanted icon's position in the catalogue's ids, cuts that cell from a sheet of two
 * by two icons and pastes it into one square sprite, filled row by row.
 */
import { readFile } from 'node:fs/promises';
import path from 'node:path';
import sharp from 'sharp';
import { SPRITE_CELL, SPRITE_COLUMNS, SPRITE_ICONS } from '../../src/web/island/spriteIcons.ts';

/** Cuts the island's icons out of the catalogue's sheets. Run it by hand after changing their list. */

const at = (file: string) => path.join(import.meta.dirname, '../..', file);
const { ids } = JSON.parse(await readFile(at('src/looks/catalogue/ids.json'), 'utf8')) as {
  ids: string[];
};

const cells = SPRITE_ICONS.map(async (name, place) => {
  // Position 7 is on sheet 1, in column 1 and row 1, the bottom right. The sheet is resized before
  // the cut so that its cells measure SPRITE_CELL.
  const n = ids.indexOf(name);
  const input = await sharp(at(`assets/agent-icons/s/${Math.floor(n / 4)}.webp`))
    .resize(2 * SPRITE_CELL)
    .extract({
      left: (n % 2) * SPRITE_CELL,
      top: (Math.floor(n / 2) % 2) * SPRITE_CELL,
      width: SPRITE_CELL,
      height: SPRITE_CELL,
    })
    .png()
    .toBuffer();
  return {
    input,
    left: (place % SPRITE_COLUMNS) * SPRITE_CELL,
    top: Math.floor(place / SPRITE_COLUMNS) * SPRITE_CELL,
  };
});

const side = SPRITE_COLUMNS * SPRITE_CELL;
await sharp({ create: { width: side, height: side, channels: 4, background: '#0000' } })
  .composite(await Promise.all(cells))
  .webp({ quality: 70, alphaQuality: 80 })
  .toFile(at('src/web/island/sprite.webp'));
