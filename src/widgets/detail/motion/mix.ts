import { clamp01, lerp } from '@/lib/easing';

/** Blends by a progress that is clamped to 0..1. */
export function mix(from: number, to: number, progress: number): number {
  'worklet';
  return lerp(from, to, clamp01(progress));
}
