import { useState } from 'react';
import { Keyboard } from 'react-native';
import { tap } from '@/ui/tokens/haptics';
import { ImageViewer } from './ImageViewer';
import type { AuthorizedImageSource } from './useAuthorizedImage';

/** Render `imageViewer` anywhere in the screen, and call `openImage` to show a photo in it. */
export function useImagePreview() {
  const [source, setSource] = useState<AuthorizedImageSource | null>(null);

  function openImage(image: AuthorizedImageSource) {
    Keyboard.dismiss();
    tap();
    setSource(image);
  }

  const imageViewer = source && (
    <ImageViewer visible source={source} onClose={() => setSource(null)} />
  );
  return { openImage, imageViewer };
}
