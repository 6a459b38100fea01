/** A browser and some phones report no insets, and the pages' buttons would touch the screen's edges. */
const LEAST_INSET = 20;

export function pageInsets(insets: { top: number; bottom: number } | undefined) {
  return {
    top: Math.max(insets?.top ?? 0, LEAST_INSET),
    bottom: Math.max(insets?.bottom ?? 0, LEAST_INSET),
  };
}
