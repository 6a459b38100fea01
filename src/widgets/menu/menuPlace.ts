export const ROW_HEIGHT = 52;
/** Between the card and its menu. */
const GAP = 12;
const SCREEN_MARGIN = 8;
/** The backdrop overshoots the window by this much, whatever the system bars do to its height. */
export const BACKDROP_OVERSHOOT = 200;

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

/** The path of a backdrop with a rounded cut-out for the card. */
export function veilWithHole(width: number, height: number, frame: Frame, radius: number): string {
  const { x, y, w, h } = frame;
  const corner = (dx: number, dy: number) => `a${radius} ${radius} 0 0 1 ${dx} ${dy}`;
  return [
    // The outline runs counter-clockwise and the hole clockwise, so it is a hole under either fill rule.
    `M0 ${-BACKDROP_OVERSHOOT}V${height + BACKDROP_OVERSHOOT}H${width}V${-BACKDROP_OVERSHOOT}Z`,
    `M${x + radius} ${y}H${x + w - radius}${corner(radius, radius)}`,
    `V${y + h - radius}${corner(-radius, radius)}`,
    `H${x + radius}${corner(-radius, -radius)}`,
    `V${y + radius}${corner(radius, -radius)}Z`,
  ].join('');
}
