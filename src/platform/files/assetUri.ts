import { Image, type ImageSourcePropType } from 'react-native';

/** The URI of a bundled picture, which is a number on Android and an object in a browser. */
export function assetUri(picture: ImageSourcePropType): string {
  if (typeof picture === 'number') return Image.resolveAssetSource(picture)?.uri ?? '';
  return ('uri' in picture && picture.uri) || '';
}
