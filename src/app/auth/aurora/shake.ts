import type { Motion } from '../../../platform/motion/movingView.types';

/** A refusal that is seen: the view goes to each place in its time. `count` plays it again; 0 leaves it at rest. */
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
