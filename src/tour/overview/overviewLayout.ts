/*
 * Turns window size and insets into positions for the header, stage, engine slot and button. The
 * stage gets its height first, within fixed limits, and what is left becomes the space around it.
 */
import { continueButtonBottom, isCompactDemoScreen, SKIP_CLEARANCE } from '../scene/sceneLayout';

export type OverviewLayout = ReturnType<typeof getOverviewLayout>;

export function getOverviewLayout(
  width: number,
  height: number,
  topInset: number,
  bottomInset: number,
) {
  const compact = isCompactDemoScreen(width, height);
  const buttonHeight = compact ? 48 : 54;
  const buttonBottom = continueButtonBottom(bottomInset);
  const headerHeight = compact ? 124 : 122;

  const gap = compact ? 10 : 18;
  const [shortest, tallest] = compact ? [360, 440] : [430, 536];
  const room = Math.max(0, height - buttonBottom - buttonHeight - topInset) - headerHeight;
  // The title must stay clear of Skip. The compact header is taller than its text and makes that room itself.
  const minSpaceAbove = compact ? gap : SKIP_CLEARANCE;
  const stageHeight = Math.max(shortest, Math.min(tallest, room - minSpaceAbove - 2 * gap));
  const free = Math.max(0, room - stageHeight);
  // A third of the free height goes above the header, or more if the minimum asks for it, but
  // never more than there is. Compact with a room of 400: the stage gets 370, 30 is free, and 10
  // goes above the header, 10 below it and 10 under the stage. A room below 360 leaves no gaps at
  // all.
  const spaceAbove = Math.max(free / 3, Math.min(minSpaceAbove, free));
  const groupTop = topInset + spaceAbove;
  const stageTop = groupTop + headerHeight + (free - spaceAbove) / 2;
  const stageWidth = Math.min(390, width - 40);
  const stageLeft = (width - stageWidth) / 2;

  const engineCoreSize = compact ? 64 : 76;
  const engineInset = compact ? 28 : 36;
  const engineTop = compact ? 106 : 139;
  return {
    compact,
    buttonHeight,
    buttonBottom,
    headerHeight,
    /** Where a compact header begins beside Skip, its text begins below. */
    headerPadding: compact ? Math.max(0, SKIP_CLEARANCE - spaceAbove) : 0,
    groupTop,
    stageTop,
    stageLeft,
    stageWidth,
    stageHeight,
    engineInset,
    engineTop,
    engineCoreSize,
    engineCoreCenterX: stageLeft + engineInset + engineCoreSize / 2,
    engineCoreCenterY: stageTop + engineTop + engineCoreSize / 2,
  };
}
