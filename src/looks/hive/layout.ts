/** Layout coordinates have their origin at the centre of cell 0; y grows downward. */

export const HIVE = {
  /** From a cell's centre to its corner. */
  S: 43,
  /** The diameter of a cell's hit area. */
  B: 64,
  /** How far the rubber band stretches. */
  M: 64,
  /** The depth of the zone along the view's edges where cells shrink and fade. */
  EDGE: 92,
  /** How far the selected cell pushes its neighbours, and the reach of that push. */
  BUBBLE: 12,
  BUBBLE_R: 240,
};

/** The distance between neighbouring cells. */
export const D1 = HIVE.S * Math.sqrt(3);

export type LayoutCell = { x: number; y: number; ring: number };

/** The axial steps along a ring's six sides, from its lower left corner. */
const SIDES = [
  [1, 0],
  [1, -1],
  [0, -1],
  [-1, 0],
  [-1, 1],
  [0, 1],
] as const;

/** `count` cells on a hexagonal spiral. */
export function hiveLayout(count: number): LayoutCell[] {
  const cells = [{ x: 0, y: 0, ring: 0 }];
  for (let ring = 1; cells.length < count; ring += 1) {
    let [q, r] = [-ring, ring];
    for (const [dq, dr] of SIDES) {
      for (let step = 0; step < ring; step += 1) {
        cells.push({ x: D1 * (q + r / 2), y: 1.5 * HIVE.S * r, ring });
        q += dq;
        r += dr;
      }
    }
  }
  return cells.slice(0, count);
}
