import type { Point } from './hull';
import { D1, HIVE } from './layout';

/** The magnification at the centre of the view. */
export const HIVE_MAX_SCALE = 1.2;
export const APPEAR_MS = 730;

export type Size = { width: number; height: number };

/** Pushes the cells around it apart, with a strength from 0 to 1. */
export type Bubble = Point & { strength: number };

/** In view coordinates. */
export type Placement = Point & { scale: number; opacity: number };

/** Where a cell shows while the layout point `centre` is in the middle of the view. Runs per cell and frame. */
export function hiveCell(
  cell: Point,
  centre: Point,
  view: Size,
  bubbles: readonly Bubble[],
): Placement {
  'worklet';
  const { BUBBLE, BUBBLE_R, EDGE } = HIVE;
  const cx = view.width / 2;
  const cy = view.height / 2;
  let x = cell.x - centre.x + cx;
  let y = cell.y - centre.y + cy;

  for (const bubble of bubbles) {
    const dx = cell.x - bubble.x;
    const dy = cell.y - bubble.y;
    const d = Math.sqrt(dx * dx + dy * dy);
    if (d === 0 || d >= BUBBLE_R) continue;
    const push =
      BUBBLE *
      bubble.strength *
      Math.min(1, d / D1) *
      Math.min(1, (BUBBLE_R - d) / (BUBBLE_R - D1));
    x += (dx * push) / d;
    y += (dy * push) / d;
  }

  const ex = Math.min(x, view.width - x);
  const ey = Math.min(y, view.height - y);
  const t = Math.min(1, Math.max(0, Math.min(ex, ey) / EDGE));
  const base = 0.22 + 0.78 * t * t * (3 - 2 * t);
  const closeness = Math.max(0, 1 - Math.hypot(x - cx, y - cy) / 110);
  const pull = (1 - base) * 0.42;
  return {
    x: x + (x < cx ? 1 : -1) * Math.max(0, EDGE - ex) * pull,
    y: y + (y < cy ? 1 : -1) * Math.max(0, EDGE - ey) * pull,
    scale: base * (1 + (HIVE_MAX_SCALE - 1) * closeness),
    opacity: Math.min(1, 1.6 * base),
  };
}

/** Whether any of the square with the half side `half` around the point is in the view. */
export function isInView({ x, y }: Point, half: number, view: Size): boolean {
  'worklet';
  return x + half > 0 && x - half < view.width && y + half > 0 && y - half < view.height;
}

/** A ring's factors at `progress` of the pop-in: each ring starts a little later, and overshoots. */
export function popIn(ring: number, progress: number) {
  'worklet';
  const t = Math.min(1, Math.max(0, (progress * APPEAR_MS - Math.min(ring, 8) * 35) / 450));
  const u = t - 1;
  return { scale: 0.1 + 0.9 * (1 + 2.4 * u ** 3 + 1.4 * u ** 2), opacity: Math.min(1, 2 * t) };
}

/** The cell that a tap hit: the nearest one whose hit area holds the point. */
export function cellAt<Cell>(
  point: Point,
  cells: readonly Cell[],
  place: (cell: Cell) => Placement,
) {
  let hit: Cell | undefined;
  let least = Infinity;
  for (const cell of cells) {
    const { x, y, scale } = place(cell);
    const distance = Math.hypot(point.x - x, point.y - y);
    if (distance < (HIVE.B / 2) * scale && distance < least) [hit, least] = [cell, distance];
  }
  return hit;
}
