import type { IslandIconCell } from '../../lib/pages/islandProtocol';
import sprite from './sprite.webp';
import { SPRITE_CELL, SPRITE_COLUMNS, SPRITE_ICONS } from './spriteIcons';

/** The icons that have loaded: the sprite's by name, the agents' by key. */
const icons = new Map<string, HTMLCanvasElement>();

export async function registerIcon(key: string, { src, cols, rows, cell }: IslandIconCell) {
  const image = await load(src);
  if (image) icons.set(key, cut(image, cols, rows, cell));
}

export async function loadSprite() {
  const image = await load(sprite);
  if (!image) return;
  SPRITE_ICONS.forEach((name, cell) =>
    icons.set(name, cut(image, SPRITE_COLUMNS, SPRITE_COLUMNS, cell)),
  );
}

export const iconCanvas = (name: string) => icons.get(name);

export const iconUri = (name: string) => icons.get(name)?.toDataURL() ?? '';

/** Shows a sprite icon in an element whose background is the sprite. */
export function spritePosition(name: string): string {
  const cell = Math.max(0, SPRITE_ICONS.indexOf(name));
  const percent = (place: number) => `${(100 * place) / (SPRITE_COLUMNS - 1)}%`;
  return `${percent(cell % SPRITE_COLUMNS)} ${percent(Math.floor(cell / SPRITE_COLUMNS))}`;
}

export const SPRITE_URI = sprite;

function load(src: string): Promise<HTMLImageElement | null> {
  const image = Object.assign(new Image(), { src });
  return image.decode().then(
    () => image,
    () => null,
  );
}

function cut(image: HTMLImageElement, cols: number, rows: number, cell: number) {
  const canvas = Object.assign(document.createElement('canvas'), {
    width: SPRITE_CELL,
    height: SPRITE_CELL,
  });
  const [width, height] = [image.width / cols, image.height / rows];
  const [x, y] = [(cell % cols) * width, Math.floor(cell / cols) * height];
  canvas.getContext('2d')?.drawImage(image, x, y, width, height, 0, 0, SPRITE_CELL, SPRITE_CELL);
  return canvas;
}
