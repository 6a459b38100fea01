import { ImageManipulator, SaveFormat, type ActionCrop } from 'expo-image-manipulator';

/** Saves a square of a photo as a temporary JPEG of `size` pixels a side, and resolves with its URI. */
export async function cropPhoto(
  uri: string,
  square: ActionCrop['crop'],
  size: number,
  quality: number,
) {
  const image = await ImageManipulator.manipulate(uri)
    .crop(square)
    .resize({ width: size, height: size })
    .renderAsync();
  return (await image.saveAsync({ compress: quality, format: SaveFormat.JPEG })).uri;
}
