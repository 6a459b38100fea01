import { redrawnName, redrawPhoto } from './redrawPhoto';

type NamedFile = { uri: string; name: string };

const PHOTO_EXTENSION = /\.(jpe?g|png|heic|heif|webp)$/i;

/** A photo as `redrawPhoto` gives it. Anything else, and a photo that can't be processed, comes back as it is. */
export async function shrinkPhoto(file: NamedFile): Promise<NamedFile> {
  const type = PHOTO_EXTENSION.exec(file.name)?.[1]?.toLowerCase();
  if (!type) return file;
  try {
    const photo = await redrawPhoto(file.uri, { type, quality: 0.85 });
    return { uri: photo.uri, name: redrawnName(file.name, photo) };
  } catch {
    return file;
  }
}
