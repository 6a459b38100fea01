/** The line with "2 / 7" under each slide. */
export const COUNTER_HEIGHT = 38;

export function feedGeometry(windowWidth: number) {
  const pageWidth = Math.max(1, Math.min(windowWidth - 32, 900));
  const slideHeight = (pageWidth * 9) / 16;
  return { pageWidth, slideHeight, entryHeight: slideHeight + COUNTER_HEIGHT };
}
