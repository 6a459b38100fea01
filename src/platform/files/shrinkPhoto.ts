import { redrawPhoto } from './redrawPhoto';

type NamedFile = { uri: string; name: string };

const PHOTO_EXTENSION = /\.(jpe?g|png|heic|heif|webp)$/i;

/** A photo as `redrawPhoto` gives it. Anything else, and a photo that can't be processed, comes back as it is. */
export async function shrinkPhoto(file: NamedFile): Promise<NamedFile> {
  const type = PHOTO_EXTENSION.exec(file.name)?.[1]?.toLowerCase();
  if (!type) return file;
  try {
    const { uri, mime } = await redrawPhoto(file.uri, { type, quality: 0.85 });
    const extension = mime.replace('image/', '').replace('jpeg', 'jpg');
    const isNamedSo = extension === type.replace('jpeg', 'jpg');
    return {
      uri,
      name: isNamedSo ? file.name : file.name.replace(PHOTO_EXTENSION, `.${extension}`),
    };
  } catch {
    return file;
  }
}
