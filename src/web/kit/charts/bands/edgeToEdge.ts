import type { Plot } from '../../core/plot';

/** The points of a band; a single one becomes a level band, as a point has no area to be seen. */
export function edgeToEdge<Point extends { x: number }>(
  points: readonly Point[],
  { left, right }: Plot,
): readonly Point[] {
  const [first] = points;
  return first && points.length === 1
    ? [
        { ...first, x: left },
        { ...first, x: right },
      ]
    : points;
}
