import { files } from './files';
import { openBlob } from './localBlobs';
import type { PickedImage, Pickers } from './pickers.types';
import { redrawnName, redrawPicture } from './redrawPhoto';

/** Hardly to be told from the original, at a third of its size. */
const BEST_QUALITY = 0.92;

type Original = { uri: string; name?: string; mime?: string };
type Options = Omit<Parameters<Pickers['pickImages']>[0], 'limit'>;

/**
 * One after another: several large photos at once are more than a phone's memory holds. One that can't be read is left
 * out, unless it is the only one. The originals are copies made for this, or a browser's object URLs, and are removed.
 */
export async function redrawPicked(
  originals: readonly Original[],
  { quality = BEST_QUALITY, base64 = false, onLeftOut }: Options,
): Promise<PickedImage[]> {
  const images: PickedImage[] = [];
  const failures: unknown[] = [];
  try {
    for (const { uri, name, mime } of originals) {
      try {
        const redrawn = await redrawPicture(uri, { type: mime, quality });
        images.push({
          ...redrawn,
          name: name && redrawnName(name, redrawn),
          size: (await files.size(redrawn.uri)) ?? undefined,
          base64: base64 ? await files.readBase64(redrawn.uri) : undefined,
        });
      } catch (error) {
        failures.push(error);
      }
    }
    if (failures.length > 0 && images.length === 0) throw failures[0];
    if (failures.length > 0) onLeftOut?.();
    return images;
  } finally {
    for (const { uri } of originals) files.remove(uri).catch(() => {});
  }
}

/** The same for photos that were chosen, pasted or dropped in a browser. */
export function redrawFiles(photos: readonly File[], options: Options) {
  const originals = photos.map((photo) => ({
    uri: openBlob(photo),
    name: photo.name,
    mime: photo.type,
  }));
  return redrawPicked(originals, options);
}
