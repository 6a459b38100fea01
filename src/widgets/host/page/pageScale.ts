const DEFAULT_VIEWPORT = 'width=device-width, initial-scale=1, maximum-scale=1';

/** Lays a page out at its own width and scales it down; a scale of 1 changes nothing. */
export function pageScaleScript(width: number | undefined, scale: number): string {
  const size = scale.toFixed(4);
  const content =
    scale < 1 && width !== undefined && width > 0
      ? `width=${Math.round(width)}, initial-scale=${size}, minimum-scale=${size}, maximum-scale=${size}, user-scalable=no`
      : DEFAULT_VIEWPORT;
  return `document.querySelector('meta[name="viewport"]')?.setAttribute('content',${JSON.stringify(content)});true`;
}

export const DEFAULT_SCALE_SCRIPT = pageScaleScript(undefined, 1);
