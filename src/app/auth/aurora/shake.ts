import type { Motion } from '@/platform/motion/movingView.types';

/** An error shake through the given offsets. A new `count` replays it; 0 means no animation. */
export function shake(
  places: readonly number[],
  times: readonly number[],
  count: number,
): Motion | null {
  if (count === 0) return null;
  const ms = times.reduce((sum, time) => sum + time, 0);
  let passed = 0;
  const frames = places.map((x, leg) => ({ at: (passed += times[leg] ?? 0) / ms, x }));
  return { frames: [{ at: 0, x: 0 }, ...frames], ms, take: count };
}
