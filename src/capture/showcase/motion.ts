import { clamp01, easeOut, range } from '@/lib/easing';

/** A damped spring that overshoots by about 3 % and ends at exactly 1. */
export function spring(progress: number): number {
  const x = clamp01(progress);
  if (x >= 1) return 1;
  return 1 - Math.exp(-6.75 * x) * (Math.cos(5.95 * x) + 1.134 * Math.sin(5.95 * x));
}

export function easeOutRange(time: number, from: number, to: number): number {
  return easeOut(range(time, from, to));
}

/** From 0 to 1 and back, as a button is pressed and released. */
export function dip(time: number, from: number, to: number): number {
  return Math.sin(Math.PI * range(time, from, to));
}

/** The style of a view that fades in while it rises `distance` into its place. */
export function rise(time: number, from: number, to: number, distance = 14) {
  const opacity = easeOutRange(time, from, to);
  return { opacity, transform: [{ translateY: (1 - opacity) * distance }] };
}

/** The style of a badge that springs up to its size. */
export function pop(time: number, from: number, to: number) {
  const sprung = spring(range(time, from, to));
  return { opacity: clamp01(sprung), transform: [{ scale: 0.8 + 0.2 * sprung }] };
}
