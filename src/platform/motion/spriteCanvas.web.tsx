/*
 * Draws all sprites onto one canvas when their inputs change. The bitmaps come from a cache of
 * decoded sheets, which an effect keeps in step with the wanted ones; a sprite whose sheet isn't
 * decoded yet is skipped, and drawn once the load settles. Bitmaps hold memory until closed, so
 * the cache closes those it drops, and unmounting clears it. Lengths arrive in layout units and
 * are converted to device pixels.
 */
import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { PixelRatio, type ImageSourcePropType } from 'react-native';
import { assetUri } from '../files/assetUri';
import { followInputs } from './frameUpdates';
import type { OptionalSpriteCanvas, SpriteCanvasProps } from './spriteCanvas.types';

const STYLE = { position: 'absolute', left: 0, top: 0, pointerEvents: 'none' } as const;

/** A browser restyles and composites every element that moves, which for eighty of them takes longer than a frame. */
function Canvas(props: SpriteCanvasProps) {
  const { width, height, spriteSize, sheetSize, sheets, sprites, inputs } = props;
  const canvas = useRef<HTMLCanvasElement>(null);
  const [cache] = useState(createSheetCache);
  const ratio = PixelRatio.get();
  const pixels = (length: number) => Math.round(length * ratio);
  // Sheets are decoded at this size, so that offsets within them need only the same conversion.
  const sheetPixels = pixels(sheetSize);

  const draw = useEffectEvent(() => {
    const context = canvas.current?.getContext('2d');
    if (!context) return;
    const side = pixels(spriteSize);
    context.clearRect(0, 0, pixels(width), pixels(height));
    for (const { sheet, left, top, x, y, scale, opacity } of sprites()) {
      const bitmap = cache.get(sheet);
      if (!bitmap) continue;
      // On whole pixels, an unscaled sprite is copied and not resampled.
      const shown = side * scale;
      const [toX, toY] = [pixels(x) - shown / 2, pixels(y) - shown / 2];
      context.globalAlpha = opacity;
      context.drawImage(bitmap, pixels(left), pixels(top), side, side, toX, toY, shown, shown);
    }
  });

  // Resizing a canvas wipes it, so a new width or height must draw again, which followInputs does
  // at once.
  useLayoutEffect(() => followInputs(inputs, () => draw()), [inputs, width, height]);

  // A sheet that no sprite uses at the moment changes nothing on the canvas.
  const drawIfShown = useEffectEvent((sheet: ImageSourcePropType) => {
    if (sprites().some((sprite) => sprite.sheet === sheet)) draw();
  });
  useEffect(
    () => cache.keep(sheets, sheetPixels, (sheet) => drawIfShown(sheet)),
    [cache, sheets, sheetPixels],
  );
  useEffect(() => cache.clear, [cache]);

  // At a ratio of 1.5, a width of 101 gives 152 pixels, styled 152 / 1.5 wide, so that one canvas
  // pixel covers one device pixel.
  return (
    <canvas
      aria-hidden
      ref={canvas}
      width={pixels(width)}
      height={pixels(height)}
      style={{ ...STYLE, width: pixels(width) / ratio, height: pixels(height) / ratio }}
    />
  );
}

export const SpriteCanvas: OptionalSpriteCanvas = Canvas;

function createSheetCache() {
  const entries = new Map<ImageSourcePropType, { bitmap?: ImageBitmap }>();

  function drop(sheet: ImageSourcePropType) {
    entries.get(sheet)?.bitmap?.close();
    entries.delete(sheet);
  }

  async function load(sheet: ImageSourcePropType, side: number) {
    const entry: { bitmap?: ImageBitmap } = {};
    // Entered before the wait, so that a keep meanwhile doesn't load the sheet twice.
    entries.set(sheet, entry);
    const bitmap = await decode(sheet, side).catch(() => undefined);
    // The sheet was dropped, and perhaps requested anew, during decoding. This bitmap then belongs
    // to no entry, and nothing else would close it.
    if (entries.get(sheet) !== entry) bitmap?.close();
    else if (bitmap) entry.bitmap = bitmap;
    // The next `keep` tries again.
    else drop(sheet);
  }

  return {
    get: (sheet: ImageSourcePropType) => entries.get(sheet)?.bitmap,
    clear: () => [...entries.keys()].forEach(drop),
    keep(
      sheets: readonly ImageSourcePropType[],
      side: number,
      onSettled: (sheet: ImageSourcePropType) => void,
    ) {
      const wanted = new Set(sheets);
      for (const sheet of entries.keys()) if (!wanted.has(sheet)) drop(sheet);
      for (const sheet of wanted) {
        if (!entries.has(sheet)) void load(sheet, side).then(() => onSettled(sheet));
      }
    },
  };
}

/** From a blob, a picture is decoded and resized off the main thread. */
async function decode(sheet: ImageSourcePropType, side: number) {
  const reply = await fetch(assetUri(sheet), { cache: 'force-cache' });
  const size = { resizeWidth: side, resizeHeight: side, resizeQuality: 'high' } as const;
  return createImageBitmap(await reply.blob(), size);
}
