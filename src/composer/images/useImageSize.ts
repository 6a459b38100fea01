import { useState } from 'react';
import { Image, Platform, type ImageURISource } from 'react-native';
import { useStableCallback } from '@/lib/async/stableCallback';
import { loadedImageSize, type ImageLoad, type ImageSize } from './imageSize';

/** An image's own size, null until it has loaded, and the `onLoad` that finds it out. */
export function useImageSize(source: ImageURISource | undefined) {
  const [size, setSize] = useState<ImageSize | null>(null);

  // In a browser an image loads again whenever its `onLoad` changes.
  const onLoad = useStableCallback((event: ImageLoad) => {
    if (Platform.OS === 'web' && source?.uri) {
      // There the event carries no size.
      Image.getSize(
        source.uri,
        (width, height) => width * height > 0 && setSize({ width, height }),
      );
    } else setSize(loadedImageSize(event));
  });

  return [size, onLoad] as const;
}
