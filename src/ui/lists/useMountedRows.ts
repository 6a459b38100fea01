import { startTransition, useEffect, useEffectEvent, useRef, useState } from 'react';
import type { NativeScrollEvent } from 'react-native';
import { holdIdleMounts } from '../timing/idleMount';
import { useScrollTop } from './scrollTop';

const FIRST_PAGE = 16;
/** About as much as a slow phone lays out without stalling the scroll. */
const PAGE = 2;
const PAGE_AHEAD_PX = 3000;
const USUAL_ROW_HEIGHT = 90;

/**
 * How many rows of a long list to mount: a screenful or two, then a few more whenever the end is near.
 * A `SectionList` renders its whole window again for each batch, and not in a transition, which drops frames.
 */
export function useMountedRows(total: number) {
  const [count, setCount] = useState(FIRST_PAGE);
  const wanted = useRef(PAGE_AHEAD_PX / USUAL_ROW_HEIGHT);
  const paging = useRef(false);
  const { scrollTop, followScroll } = useScrollTop();

  function grow() {
    if (paging.current || count >= Math.min(total, wanted.current)) return;
    paging.current = true;
    startTransition(() => setCount(count + PAGE));
  }

  // One page a frame: during a scroll a browser would run the renders of several before it paints.
  const onPaged = useEffectEvent(() => {
    paging.current = false;
    grow();
  });
  useEffect(() => {
    const frame = requestAnimationFrame(onPaged);
    return () => cancelAnimationFrame(frame);
  }, [count, total]);

  return {
    count,
    /** In coarse steps, for `useRowsNearView`. */
    scrollTop,
    onScroll(event: { nativeEvent: NativeScrollEvent }) {
      const { contentOffset, contentSize } = event.nativeEvent;
      holdIdleMounts();
      const lacking = PAGE_AHEAD_PX - (contentSize.height - contentOffset.y);
      wanted.current = count + lacking / USUAL_ROW_HEIGHT;
      grow();
      followScroll(event);
    },
  };
}
