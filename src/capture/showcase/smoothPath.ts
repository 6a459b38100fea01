export type Point = readonly [x: number, y: number];

type Segment = readonly [start: Point, control1: Point, control2: Point, end: Point];

/** The cubic Bézier segments of a Catmull–Rom spline through the points. */
function segmentsThrough(points: readonly Point[]): Segment[] {
  return points.slice(1).map((end, index) => {
    const start = points[index] ?? end;
    const before = points[index - 1] ?? start;
    const after = points[index + 2] ?? end;
    return [
      start,
      [start[0] + (end[0] - before[0]) / 6, start[1] + (end[1] - before[1]) / 6],
      [end[0] - (after[0] - start[0]) / 6, end[1] - (after[1] - start[1]) / 6],
      end,
    ];
  });
}

/** SVG path data of a smooth curve through at least one point. */
export function smoothPath(points: readonly Point[]): string {
  const curves = segmentsThrough(points).map(([, control1, control2, end]) => {
    const controls = [...control1, ...control2].map((value) => value.toFixed(1));
    return ` C${[...controls, ...end].join(' ')}`;
  });
  return `M${points[0]?.join(' ')}${curves.join('')}`;
}

const SAMPLES = 24;

/** The length of that curve, for dashing it: Android's SVG has no `pathLength`. */
export function smoothPathLength(points: readonly Point[]): number {
  let length = 0;
  for (const segment of segmentsThrough(points)) {
    for (let step = 0; step < SAMPLES; step += 1) {
      const from = pointOn(segment, step / SAMPLES);
      const to = pointOn(segment, (step + 1) / SAMPLES);
      length += Math.hypot(to[0] - from[0], to[1] - from[1]);
    }
  }
  return length;
}

function pointOn([a, b, c, d]: Segment, t: number): Point {
  const u = 1 - t;
  const along = (axis: 0 | 1) =>
    u ** 3 * a[axis] + 3 * u * u * t * b[axis] + 3 * u * t * t * c[axis] + t ** 3 * d[axis];
  return [along(0), along(1)];
}
