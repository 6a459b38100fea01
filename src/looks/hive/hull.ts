// A worklet captures the functions it calls when it is defined, so callees come first.

export type Point = { x: number; y: number };

/** The corners of a convex outline; with fewer than three, a point or a segment. */
export type Hull = readonly Point[];

const TOLERANCE = 1e-6;

function cross(o: Point, a: Point, b: Point): number {
  'worklet';
  return (a.x - o.x) * (b.y - o.y) - (a.y - o.y) * (b.x - o.x);
}

/** The convex hull, by monotone chains. */
export function hullOf(points: readonly Point[]): Hull {
  const sorted = points.map(({ x, y }) => ({ x, y })).sort((a, b) => a.x - b.x || a.y - b.y);
  if (sorted.length < 3) return sorted;
  return [...chain(sorted), ...chain([...sorted].reverse())];
}

/** One half of the hull, without its last corner: the other half starts there. */
function chain(sorted: readonly Point[]): Point[] {
  const corners: Point[] = [];
  const hidesLast = (point: Point) => {
    const [before, last] = corners.slice(-2);
    return before && last && cross(before, last, point) <= TOLERANCE;
  };
  for (const point of sorted) {
    while (hidesLast(point)) corners.pop();
    corners.push(point);
  }
  return corners.slice(0, -1);
}

/** The point itself when it lies in the hull, else the nearest point of the outline. */
export function nearHull(hull: Hull, point: Point): Point {
  'worklet';
  let inside = hull.length > 2;
  let nearest = point;
  let least = Infinity;
  hull.forEach((a, index) => {
    const b = hull[(index + 1) % hull.length] ?? a;
    if (cross(a, b, point) < -TOLERANCE) inside = false;
    const dx = b.x - a.x;
    const dy = b.y - a.y;
    const along = ((point.x - a.x) * dx + (point.y - a.y) * dy) / (dx * dx + dy * dy || 1);
    const t = Math.min(1, Math.max(0, along));
    const candidate = { x: a.x + t * dx, y: a.y + t * dy };
    const distance = Math.hypot(point.x - candidate.x, point.y - candidate.y);
    if (distance < least) {
      least = distance;
      nearest = candidate;
    }
  });
  return inside ? point : nearest;
}
