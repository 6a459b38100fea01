// Curves for scenes that are a function of time. All are worklets, so each must be defined before its callers.

export function clamp01(value: number): number {
  'worklet';
  return Math.max(0, Math.min(1, value));
}

/** Linear progress of `value` from `from` to `to`, 0 to 1. An empty or reversed window is a step at `to`. */
export function range(value: number, from: number, to: number): number {
  'worklet';
  if (to <= from) return value >= to ? 1 : 0;
  return clamp01((value - from) / (to - from));
}

/** Not clamped, so that a spring's overshoot carries through. */
export function lerp(from: number, to: number, progress: number): number {
  'worklet';
  return from + (to - from) * progress;
}

/** Smoothstep. */
export function smooth(progress: number): number {
  'worklet';
  const x = clamp01(progress);
  return x * x * (3 - 2 * x);
}

/** Cubic ease-out. */
export function easeOut(progress: number): number {
  'worklet';
  return 1 - (1 - clamp01(progress)) ** 3;
}

/** Cubic ease-in-out. */
export function easeInOut(progress: number): number {
  'worklet';
  const x = clamp01(progress);
  return x < 0.5 ? 4 * x ** 3 : 1 - (2 - 2 * x) ** 3 / 2;
}

export function smoothRange(value: number, from: number, to: number): number {
  'worklet';
  return smooth(range(value, from, to));
}

/** Rises to 1 over the enter window, holds, and falls to 0 over the leave window. */
export function fadeWindow(
  time: number,
  enterFrom: number,
  enterTo: number,
  leaveFrom: number,
  leaveTo: number,
): number {
  'worklet';
  return smoothRange(time, enterFrom, enterTo) * (1 - smoothRange(time, leaveFrom, leaveTo));
}
