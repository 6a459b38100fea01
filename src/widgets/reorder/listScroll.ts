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
    /** The height of the part of the list that is to be seen. */
    seenHeight: () => seen,
    /** Scrolls on at once, as far as the list goes; false when it is at its end. */
    by(way: number): boolean {
      const next = Math.max(0, Math.min(offset + way, whole - seen));
      if (next === offset) return false;
      offset = next;
      view?.scrollTo({ y: next, animated: false });
      return true;
    },
    /** Leaves the end of the list, this high, before it goes: the list would jump with it. */
    leaveEnd(height: number) {
      const last = Math.max(0, whole - height - seen);
      if (height > 0 && offset > last) view?.scrollTo({ y: last, animated: true });
    },
    /** Brings a part of the list into sight, its beginning first. */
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

/** So near to an edge of the list, a carried card begins to take it along. */
const EDGE = 116;
/** In px a second, for a card that is half beyond the edge. */
const FASTEST = 1_560;

/** How fast the list scrolls under a card that reaches from `top` to `bottom` of what is to be seen. */
export function edgeSpeed(top: number, bottom: number, seenHeight: number, way: number): number {
  // A tall card is near both edges at once; the way of the finger says which is meant.
  const near = way < 0 ? top : seenHeight - bottom;
  const share = (EDGE - near) / (EDGE + (bottom - top) / 2);
  return Math.sign(way) * Math.min(1, Math.max(0, share)) * FASTEST;
}
