export type CropPhoto = { uri: string; width: number; height: number };

/** How the photo lies in the square: `zoom` 1 just covers it, and `x`, `y` move its centre off the square's. */
export type CropView = { zoom: number; x: number; y: number };

const MAX_ZOOM = 5;

/** The nearest view in which the photo, `width` by `height` at zoom 1, still covers the square. */
export function covering(view: CropView, width: number, height: number, side: number): CropView {
  'worklet';
  const zoom = Math.min(MAX_ZOOM, Math.max(1, view.zoom));
  const slackX = (width * zoom - side) / 2;
  const slackY = (height * zoom - side) / 2;
  return {
    zoom,
    x: Math.min(slackX, Math.max(-slackX, view.x)),
    y: Math.min(slackY, Math.max(-slackY, view.y)),
  };
}

/** What the square shows, in whole pixels of the photo and never beyond its edges. */
export function cropRect({ width, height }: Omit<CropPhoto, 'uri'>, view: CropView, side: number) {
  const size = Math.max(1, Math.floor(Math.min(width, height) / view.zoom));
  const origin = (length: number, shift: number) =>
    Math.min(length - size, Math.max(0, Math.round((length - size) / 2 - (shift * size) / side)));
  return {
    originX: origin(width, view.x),
    originY: origin(height, view.y),
    width: size,
    height: size,
  };
}
