import { ImageManipulator, SaveFormat, type ImageRef } from 'expo-image-manipulator';
import { files } from './files';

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
  try {
    const image = await photo.renderAsync();
    try {
      return await save(image, type, quality);
    } finally {
      image.release();
    }
  } finally {
    photo.release();
  }
}

async function save(image: ImageRef, type: string, compress: number): Promise<RedrawnPhoto> {
  const { width, height } = image;
  async function saveAs(format: SaveFormat) {
    const { uri } = await image.saveAsync({ compress, format });
    return { uri, width, height, mime: `image/${format}` };
  }
  if (/png|gif/i.test(type)) return saveAs(SaveFormat.PNG);
  // Safari can't write WebP.
  if (/webp/i.test(type)) return saveAs(SaveFormat.WEBP).catch(() => saveAs(SaveFormat.PNG));
  return saveAs(SaveFormat.JPEG);
}

/** A photo's name with the extension of what it was redrawn as: a HEIC becomes a JPEG. */
export function redrawnName(name: string, { mime }: RedrawnPhoto): string {
  const [, stem = name, old = ''] = /^(.*)\.(jpe?g|png|gif|webp|heic|heif)$/i.exec(name) ?? [];
  const extension = mime.replace('image/', '').replace('jpeg', 'jpg');
  return old.toLowerCase().replace('jpeg', 'jpg') === extension ? name : `${stem}.${extension}`;
}

/** Like `redrawPhoto`, but the text of a long screenshot stays readable. */
export async function redrawPicture(uri: string, options: Options): Promise<RedrawnPhoto> {
  const photo = await redrawPhoto(uri, options);
  const length = Math.max(photo.width, photo.height) / Math.min(photo.width, photo.height);
  if (length <= 2) return photo;
  await files.remove(photo.uri);
  return redrawPhoto(uri, { ...options, longestSide: Math.round((LONGEST_SIDE * length) / 2) });
}
