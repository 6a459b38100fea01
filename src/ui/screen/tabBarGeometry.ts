/** The geometry of the floating tab bar, in px. */

export const TAB_BAR_HEIGHT = 62;
const GAP = 16;
/** The room that the bar takes above the bottom safe area. */
export const TAB_BAR_RESERVED = TAB_BAR_HEIGHT + GAP;
/** The room that scrolling content leaves free above the bottom safe area. */
export const TAB_BAR_CLEARANCE = 114;

export const TAB_BAR_LENS_INSET = 4;
export const TAB_BAR_LENS_HEIGHT = TAB_BAR_HEIGHT - 2 * TAB_BAR_LENS_INSET;
const LENS_MAX_WIDTH = 95;
/** The lens width relative to the tab pitch. */
const LENS_RATIO = 1.11;

const WINDOW_MARGIN = 42;
/** How far an iPhone's bar sinks below the line of its home indicator. */
const IOS_SINK = 13;

export function getTabBarWidth(windowWidth: number, tabCount: number): number {
  return Math.max(0, Math.min(tabCount >= 4 ? 360 : 296, windowWidth - WINDOW_MARGIN));
}

/** Tabs are `pitch` apart, so that a lens moved by it is centred under the next tab. */
export function getTabBarLayout(barWidth: number, tabCount: number) {
  const inner = barWidth - 2 * TAB_BAR_LENS_INSET;
  if (inner <= 0) return { pitch: 0, lensWidth: 0, sidePadding: TAB_BAR_LENS_INSET };
  const steps = tabCount - 1;
  const lensWidth = Math.min(LENS_MAX_WIDTH, (inner * LENS_RATIO) / (steps + LENS_RATIO));
  const pitch = (inner - lensWidth) / steps;
  return { pitch, lensWidth, sidePadding: TAB_BAR_LENS_INSET + (lensWidth - pitch) / 2 };
}

type LensPlace = { activeIndex: number; pitch: number; positioned: boolean };

/** The lens position; it slides except on the first layout. */
export function getTabBarLensMotion({ activeIndex, pitch, positioned }: LensPlace) {
  if (pitch <= 0 || activeIndex < 0) return null;
  return { animated: positioned, target: activeIndex * pitch };
}

/** From the bottom of the screen to the lower edge of the bar. */
export function getTabBarBottom(platform: string, bottomInset: number): number {
  const sunk = bottomInset - IOS_SINK;
  return platform === 'ios' && sunk >= GAP ? sunk : GAP + bottomInset;
}

/** How much lower than usual the bar sits; views above it may drop as far. */
export function getTabBarDrop(platform: string, bottomInset: number): number {
  return GAP + bottomInset - getTabBarBottom(platform, bottomInset);
}
