import type { ScaledSize } from 'react-native';
import type { EdgeInsets } from 'react-native-safe-area-context';
import type { WindowRect } from './measureWindowRect';

export const MENU_WIDTH = 250;
export const MENU_ROW_HEIGHT = 46;
/** The separator before a destructive action. */
export const MENU_SPLIT_HEIGHT = 8;

const ANCHOR_GAP = 6;
const SIDE_MARGIN = 16;

/** Whether a separator guards this action against mis-taps. */
export function isSplitOff(item: { destructive?: boolean }, index: number): boolean {
  return item.destructive === true && index > 0;
}

/** A row menu's position: under the row's right end, or above it near the bottom of the window. */
export function holdMenuPlace(
  anchor: WindowRect,
  items: readonly { destructive?: boolean }[],
  window: Pick<ScaledSize, 'width' | 'height'>,
  insets: Pick<EdgeInsets, 'top' | 'bottom'>,
) {
  const height = items.length * MENU_ROW_HEIGHT + (items.some(isSplitOff) ? MENU_SPLIT_HEIGHT : 0);
  const below = anchor.y + anchor.height + ANCHOR_GAP;
  const up = below + height > window.height - Math.max(30, insets.bottom + 8);
  const above = Math.max(insets.top + 8, anchor.y - height - ANCHOR_GAP);
  const rightAligned = anchor.x + anchor.width - MENU_WIDTH;
  return {
    left: Math.min(Math.max(SIDE_MARGIN, rightAligned), window.width - MENU_WIDTH - SIDE_MARGIN),
    top: up ? above : below,
    up,
    height,
  };
}
