/** 0 up to `from`, 1 from `to` on, linear in between. */
export function ramp(value: number, from: number, to: number): number {
  'worklet';
  return Math.min(1, Math.max(0, (value - from) / (to - from)));
}

/** Blends by a progress that is clamped to 0..1. */
export function mix(from: number, to: number, progress: number): number {
  'worklet';
  return from + (to - from) * ramp(progress, 0, 1);
}
