import { Image } from 'react-native';
import type { PreloadPicture } from './preloadPicture.types';

export const preloadPicture: PreloadPicture = (picture) => {
  const { uri } = picture as { uri?: string };
  // A view paints at once only what was fetched by this; the browser's own cache comes a frame late.
  if (uri) Image.prefetch(uri).catch(() => {});
};
