import { startTransition, useEffect, useEffectEvent, useRef, useState } from 'react';
import type { NativeScrollEvent } from 'react-native';
import { holdIdleMounts } from '../../ui/timing/idleMount';

const FIRST_PAGE = 16;
/** About as much as a slow phone lays out without stalling the scroll. */
const PAGE = 2;
const PAGE_AHEAD_PX = 3000;

/**
 * How many rows of the feed to mount: a screenful or two, then a few more whenever the end is near.
 * A `SectionList` renders its whole window again for each batch, and not in a transition, which drops frames.
 */
export function useMountedRows(total: number) {
  const [count, setCount] = useState(FIRST_PAGE);
  const place = useRef({ offset: 0, contentHeight: 0 });
  const paging = useRef(false);

  function growIfNearEnd() {
    const { offset, contentHeight } = place.current;
    if (paging.current || count >= total || contentHeight - offset > PAGE_AHEAD_PX) return;
    paging.current = true;
    startTransition(() => setCount(count + PAGE));
  }

  // One page a frame: during a scroll a browser would run the renders of several before it paints.
  const onPaged = useEffectEvent(() => {
    paging.current = false;
    growIfNearEnd();
  });
  useEffect(() => {
    const frame = requestAnimationFrame(onPaged);
    return () => cancelAnimationFrame(frame);
  }, [count]);

  return {
    count,
    onScroll({ nativeEvent }: { nativeEvent: NativeScrollEvent }) {
      holdIdleMounts();
      place.current.offset = nativeEvent.contentOffset.y;
      growIfNearEnd();
    },
    onContentSizeChange(_width: number, height: number) {
      place.current.contentHeight = height;
      growIfNearEnd();
    },
  };
}
