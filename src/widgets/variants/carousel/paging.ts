/** How far ahead, in seconds, a released swipe is projected. */
const THROW_SECONDS = 0.2;

export function pageAtOffset(offset: number, step: number, count: number): number {
  'worklet';
  return Math.max(0, Math.min(count - 1, Math.round(offset / step)));
}

/** The page on which a released swipe rests; a flick reaches the next page and no further. */
export function restingPage(position: number, pagesPerSecond: number, count: number): number {
  'worklet';
  const thrown = Math.round(position + pagesPerSecond * THROW_SECONDS);
  return pageAtOffset(
    Math.max(Math.floor(position), Math.min(Math.ceil(position), thrown)),
    1,
    count,
  );
}
