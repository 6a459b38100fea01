/*
 * Computes two PNG pictures pixel by pixel, each from a function that gives a colour for a
 * position between 0 and 1 across and down.
 */
import path from 'node:path';
import sharp from 'sharp';
import { hlsHex, rgbOf } from '../../src/looks/color/hls.ts';
import { fieldColor } from '../../src/looks/color/ownColorField.ts';

/** Writes the own-colour field and the image of its swatch. */
export async function writeColorPictures(folder: string) {
  await paint(360, 120, fieldColor).toFile(path.join(folder, 'palette-field.png'));
  await paint(102, 102, colorWheel).toFile(path.join(folder, 'own-swatch.png'));
}

function colorWheel(u: number, v: number): string {
  // The angle runs clockwise from the top: the middle of the right edge gives 90, that of the left
  // edge -90, so `hlsHex` also receives negative hues.
  const hue = (Math.atan2(u - 0.5, 0.5 - v) * 180) / Math.PI;
  return hlsHex(hue, 0.82, 0.58);
}

function paint(width: number, height: number, colorAt: (u: number, v: number) => string) {
  // Samples the centre of each pixel, row by row. With an even size such as 102 no sample hits the
  // exact middle, where the wheel has no angle.
  const pixels = Array.from({ length: width * height }, (_, at) =>
    rgbOf(colorAt(((at % width) + 0.5) / width, (Math.floor(at / width) + 0.5) / height)),
  );
  // Raw bytes carry no size of their own; three channels means that `rgbOf` must yield three
  // numbers a pixel.
  const raw = { width, height, channels: 3 as const };
  return sharp(Buffer.from(pixels.flat()), { raw }).png({
    compressionLevel: 9,
    adaptiveFiltering: true,
  });
}
