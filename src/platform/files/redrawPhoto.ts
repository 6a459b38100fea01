import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';

export type RedrawnPhoto = { uri: string; width: number; height: number; mime: string };

type Options = {
  /** The photo's MIME type or extension: what may be transparent stays so. */
  type?: string;
  quality: number;
  longestSide?: number;
};

/** The longer side of a photo that is sent. */
const LONGEST_SIDE = 2048;

/**
 * A smaller copy of a photo. It no longer says where, when and with which phone the photo was taken, so a photo that
 * is small enough is drawn anew too.
 */
export async function redrawPhoto(
  uri: string,
  { type = '', quality, longestSide = LONGEST_SIDE }: Options,
): Promise<RedrawnPhoto> {
  // Scaled while it is decoded: Safari has no canvas for a photo of 24 megapixels.
  const bounds = { maxWidth: longestSide, maxHeight: longestSide };
  const photo = ImageManipulator.manipulate(uri, bounds);
  const image = await photo.renderAsync();
  const { width, height } = image;

  async function save(format: SaveFormat) {
    const saved = await image.saveAsync({ compress: quality, format });
    return { uri: saved.uri, width, height, mime: `image/${format}` };
  }

  let redrawn: RedrawnPhoto;
  if (/png|gif/i.test(type)) redrawn = await save(SaveFormat.PNG);
  // Safari can't write WebP.
  else if (/webp/i.test(type))
    redrawn = await save(SaveFormat.WEBP).catch(() => save(SaveFormat.PNG));
  else redrawn = await save(SaveFormat.JPEG);
  photo.release();
  image.release();
  return redrawn;
}

/** Like `redrawPhoto`, but the text of a long screenshot stays readable. */
export async function redrawPicture(uri: string, options: Options): Promise<RedrawnPhoto> {
  const photo = await redrawPhoto(uri, options);
  const length = Math.max(photo.width, photo.height) / Math.min(photo.width, photo.height);
  if (length <= 2) return photo;
  return redrawPhoto(uri, { ...options, longestSide: Math.round((LONGEST_SIDE * length) / 2) });
}
