import type { Motion } from '@/platform/motion/movingView.types';

const COLUMNS = 6;
const MOST_ROWS = 10;
export const FLIGHT_MS = 950;
/** Keyframes per tile. */
const STEPS = 6;

/** The grid of roughly square tiles that a card breaks into. */
export function tileGrid(w: number, h: number) {
  const width = w / COLUMNS;
  const rows = Math.min(MOST_ROWS, Math.max(1, Math.round(h / width)));
  return { columns: COLUMNS, rows, width, height: h / rows };
}

/** A tile's flight up and to the right; the left columns go first. `chance` gives numbers from 0 to 1. */
export function tileFlight(column: number, chance: () => number): Motion {
  const delay = (column / COLUMNS) * 0.38 + chance() * 0.16;
  const x = 46 + chance() * 120;
  const y = -(36 + chance() * 140);
  const turn = (chance() - 0.5) * 150;
  const frames = Array.from({ length: STEPS + 1 }, (_, step) => {
    const t = step / STEPS;
    const gone = t * t;
    return {
      at: delay + t * (1 - delay),
      opacity: 1 - t,
      x: gone * x,
      y: gone * y,
      turn: gone * turn,
      scale: 1 - 0.35 * t,
    };
  });
  return { frames: [{ at: 0, opacity: 1 }, ...frames], ms: FLIGHT_MS };
}
