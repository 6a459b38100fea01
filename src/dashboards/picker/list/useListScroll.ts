import { useRef, type ComponentRef } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollView } from 'react-native';
import { measureWindowRect, type WindowRect } from '@/ui/menu/measureWindowRect';
import type { Picker } from '../pickerStore';

/** A revealed row sits this far below the top of the list. */
const REVEAL_OFFSET = 150;

/** Returns the list to where it was before another page covered it, or scrolls it to the revealed row. */
export function useListScroll(picker: Picker) {
  const scroller = useRef<ComponentRef<typeof ScrollView>>(null);
  const placed = useRef(false);

  function jumpTo(y: number) {
    placed.current = true;
    // Layout is reported before the native views are mounted, and until then there is nothing to scroll.
    requestAnimationFrame(() => scroller.current?.scrollTo({ y, animated: false }));
  }

  return {
    scrollProps: {
      ref: scroller,
      onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
        picker.scrollMemo.set(nativeEvent.contentOffset.y),
      onContentSizeChange() {
        if (!placed.current) jumpTo(picker.scrollMemo.get());
      },
    },
    scrollToRow(row: WindowRect) {
      measureWindowRect(scroller.current, ({ y }) => {
        jumpTo(Math.max(0, picker.scrollMemo.get() + row.y - y - REVEAL_OFFSET));
        picker.change({ revealId: null });
      });
    },
  };
}
