import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

type Scrolling = {
  scrollTo: (where: { y: number; animated: boolean }) => void;
};

/** Knows how far a list is scrolled, and scrolls it further. */
export function createListScroll() {
  let view: Scrolling | null = null;
  let offset = 0;
  let seen = 0;
  let whole = 0;

  return {
    ref(list: Scrolling | null) {
      view = list;
    },
    onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
      offset = nativeEvent.contentOffset.y;
    },
    onLayout({ nativeEvent }: LayoutChangeEvent) {
      seen = nativeEvent.layout.height;
    },
    onContentSizeChange(_width: number, height: number) {
      whole = height;
    },

    offset: () => offset,
    /** The viewport height. */
    viewportHeight: () => seen,
    /** Scrolls by a distance without animation; false at the end of the list. */
    by(distance: number): boolean {
      const next = Math.max(0, Math.min(offset + distance, whole - seen));
      if (next === offset) return false;
      offset = next;
      view?.scrollTo({ y: next, animated: false });
      return true;
    },
    /** Scrolls away from the last `height` px before they are removed, or the list would jump. */
    leaveEnd(height: number) {
      const last = Math.max(0, whole - height - seen);
      if (height > 0 && offset > last) view?.scrollTo({ y: last, animated: true });
    },
    /** Scrolls a span into view, preferring its start. */
    show(top: number, bottom: number) {
      const y = Math.min(top, Math.max(offset, bottom - seen));
      if (y !== offset) view?.scrollTo({ y, animated: true });
    },
    toTop() {
      view?.scrollTo({ y: 0, animated: true });
    },
  };
}

export type ListScroll = ReturnType<typeof createListScroll>;

/** Auto-scroll starts when a dragged card is this close to an edge. */
const EDGE = 116;
/** In px a second, for a card that is half beyond the edge. */
const FASTEST = 1_560;

/** The auto-scroll speed for a card spanning `top` to `bottom` of the viewport. */
export function edgeSpeed(
  top: number,
  bottom: number,
  viewportHeight: number,
  distance: number,
): number {
  // A tall card is near both edges at once; the drag direction decides.
  const near = distance < 0 ? top : viewportHeight - bottom;
  const share = (EDGE - near) / (EDGE + (bottom - top) / 2);
  return Math.sign(distance) * Math.min(1, Math.max(0, share)) * FASTEST;
}
