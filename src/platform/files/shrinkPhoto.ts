import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';

type NamedFile = { uri: string; name: string };

const PHOTO_EXTENSION = /\.(jpe?g|png|heic|heif|webp)$/i;
const LONGEST_SIDE = 2048;

/** A photo scaled down for upload. Anything else, and a photo that can't be processed, comes back as it is. */
export async function shrinkPhoto(file: NamedFile): Promise<NamedFile> {
  if (!PHOTO_EXTENSION.test(file.name)) return file;
  try {
    const photo = ImageManipulator.manipulate(file.uri);
    const { width, height } = await photo.renderAsync();
    const scale = LONGEST_SIDE / Math.max(width, height);
    if (scale >= 1) return file;

    photo.resize({ width: Math.round(width * scale), height: Math.round(height * scale) });
    const isPng = /\.png$/i.test(file.name);
    const { uri } = await (
      await photo.renderAsync()
    ).saveAsync({ compress: 0.85, format: isPng ? SaveFormat.PNG : SaveFormat.JPEG });
    return { uri, name: file.name.replace(PHOTO_EXTENSION, isPng ? '.png' : '.jpg') };
  } catch {
    return file;
  }
}
