export const ROW_HEIGHT = 52;
/** Between the card and its menu. */
const GAP = 12;
const SCREEN_MARGIN = 8;
/** The veil reaches this far beyond the window, whatever the system's bars do to its height. */
export const VEIL_BEYOND = 200;

/** The top edge of a menu: below its card, or above it where there is no room. */
export function menuTop(
  y: number,
  h: number,
  menuHeight: number,
  windowHeight: number,
  topInset: number,
  bottomInset: number,
): number {
  const below = y + h + GAP;
  if (below + menuHeight <= windowHeight - bottomInset - SCREEN_MARGIN) return below;
  return Math.max(topInset + SCREEN_MARGIN, y - GAP - menuHeight);
}

type Frame = { x: number; y: number; w: number; h: number };

/** The outline of a veil over the window that leaves out a card with round corners. */
export function veilWithHole(width: number, height: number, frame: Frame, radius: number): string {
  const { x, y, w, h } = frame;
  const corner = (dx: number, dy: number) => `a${radius} ${radius} 0 0 1 ${dx} ${dy}`;
  return [
    // Against the clock, the hole with it: that way round it is a hole by every rule of filling.
    `M0 ${-VEIL_BEYOND}V${height + VEIL_BEYOND}H${width}V${-VEIL_BEYOND}Z`,
    `M${x + radius} ${y}H${x + w - radius}${corner(radius, radius)}`,
    `V${y + h - radius}${corner(-radius, radius)}`,
    `H${x + radius}${corner(-radius, -radius)}`,
    `V${y + radius}${corner(radius, -radius)}Z`,
  ].join('');
}
