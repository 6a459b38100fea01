export const BREATH_MS = 2600;
export const BREATH_DEPTH = 0.03;

/** The scale of the breathing orb at a moment. */
export function breathAt(timeMs: number): number {
  const phase = (timeMs % (2 * BREATH_MS)) / BREATH_MS;
  const share = phase <= 1 ? phase : 2 - phase;
  const eased = share < 0.5 ? 2 * share ** 2 : 1 - (2 - 2 * share) ** 2 / 2;
  return 1 + BREATH_DEPTH * eased;
}

/** How much larger the points must be drawn to stay visible on a surface shown at this scale. */
export function dotScale(scale: number): number {
  return Math.max(1, 0.45 / scale);
}
