import { nearHull, type Hull, type Point } from './hull';
import { HIVE } from './layout';

/** Dragging and coasting. Positions are the layout point at the view's centre; speeds are per frame. */

export const FRAME_MS = 16.7;
const SLOPE = 0.55;
/** A smaller overshoot counts as none. */
const ON_OUTLINE = 0.01;

/** The distance shown for a true overshoot; it approaches `HIVE.M`. */
export function rub(over: number): number {
  'worklet';
  return HIVE.M * (1 - 1 / ((SLOPE * over) / HIVE.M + 1));
}

export function unrub(shown: number): number {
  'worklet';
  return shown >= HIVE.M - 0.01 ? 100_000 : ((HIVE.M / SLOPE) * shown) / (HIVE.M - shown);
}

export function overshoot(hull: Hull, point: Point): number {
  'worklet';
  const near = nearHull(hull, point);
  const over = Math.hypot(point.x - near.x, point.y - near.y);
  return over > ON_OUTLINE ? over : 0;
}

/** The point with its distance beyond the outline mapped by `change`; a point inside stays. */
export function mapOvershoot(hull: Hull, point: Point, change: (over: number) => number): Point {
  'worklet';
  const near = nearHull(hull, point);
  const over = Math.hypot(point.x - near.x, point.y - near.y);
  if (over <= ON_OUTLINE) return point;
  const share = change(over) / over;
  return { x: near.x + (point.x - near.x) * share, y: near.y + (point.y - near.y) * share };
}

export type Coasting = { centre: Point; speed: Point; resting: boolean };

/** One animation frame of a fling that took `elapsedMs`. */
export function coast(hull: Hull, { centre, speed }: Coasting, elapsedMs: number): Coasting {
  'worklet';
  // After a stall the honeycomb must not jump.
  const frames = Math.min(3, elapsedMs / FRAME_MS);
  const moved = { x: centre.x + speed.x * frames, y: centre.y + speed.y * frames };
  const over = overshoot(hull, moved);
  const friction = (over > 0 ? 0.94 * 0.6 : 0.94) ** frames;
  const slowed = { x: speed.x * friction, y: speed.y * friction };
  const resting = Math.abs(slowed.x) < 0.05 && Math.abs(slowed.y) < 0.05 && over < 0.5;
  const left = resting ? 0 : Math.min(over * 0.82 ** frames, HIVE.M);
  return { centre: mapOvershoot(hull, moved, () => left), speed: slowed, resting };
}
