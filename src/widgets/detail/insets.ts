import { Dimensions } from 'react-native';
import { initialWindowMetrics, type EdgeInsets } from 'react-native-safe-area-context';

/** A browser has no status bar, and the title would touch the window's edge. */
const MIN_TOP_INSET = 16;

/** The top inset of a detail document. The live inset can read 0 for a moment after launch. */
export function detailHeaderTopInset(safeAreaTop: number, initialTop = 0): number {
  return Math.max(0, safeAreaTop, initialTop);
}

/** The space that a detail document keeps free below its content. */
export function detailBottomInset(safeAreaBottom: number, hasEditButton: boolean): number {
  return safeAreaBottom + (hasEditButton ? 76 : 24);
}

/** The document options that make a card's content fill a phone's screen. */
export function detailMeasures(
  insets: EdgeInsets,
  card: { w: number; h: number },
  hasEditButton: boolean,
) {
  const top = detailHeaderTopInset(insets.top, initialWindowMetrics?.insets.top);
  return {
    detailTopInset: Math.max(MIN_TOP_INSET, top),
    detailBottomInset: detailBottomInset(insets.bottom, hasEditButton),
    detailScale: Dimensions.get('window').width / Math.max(1, card.w),
    detailSourceHeight: card.h,
  };
}
