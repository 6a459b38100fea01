/** Letting go this far to the left, or further, cancels. */
export const CANCEL_DISTANCE = 76;

const FREE_SHARE = 0.9;
const ELASTICITY = 0.55;

/** The button's offset under the finger: between `-travel` and 0, with a rubber band over the last tenth. */
export function recordingDragOffset(translation: number, travel: number, origin = 0): number {
  'worklet';
  const limit = Math.max(0, travel);
  const start = Math.min(0, Math.max(-limit, origin));
  if (translation >= 0) return Math.min(0, start + translation);
  const available = limit + start;
  if (available <= 0) return start;
  const free = FREE_SHARE * available;
  const overshoot = -translation - free;
  if (overshoot <= 0) return start + translation;
  const edge = available - free;
  return start - free - (overshoot * edge * ELASTICITY) / (edge + ELASTICITY * overshoot);
}
