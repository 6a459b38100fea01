/**
 * Reads an image's size from its load event and scales it into given bounds, keeping its
 * proportions.
 */
export type ImageSize = { width: number; height: number };
export type ImageBounds = { maxWidth: number; maxHeight: number };

export type ImageLoad = { nativeEvent: { source?: Partial<ImageSize> } };

export function loadedImageSize(event: ImageLoad): ImageSize | null {
  const { width = 0, height = 0 } = event.nativeEvent.source ?? {};
  // A missing or zero side gives null, so that `fitImageSize` is not handed a zero to divide by.
  return width > 0 && height > 0 ? { width, height } : null;
}

/** Scales down to fit, never up. */
export function fitImageSize({ width, height }: ImageSize, bounds: ImageBounds): ImageSize {
  // A 4000 by 3000 photo within 200 by 200 gets the factor 0.05 and becomes 200 by 150.
  const factor = Math.min(1, bounds.maxWidth / width, bounds.maxHeight / height);
  return { width: Math.round(width * factor), height: Math.round(height * factor) };
}
