/*
 * Keeps the first mounted row in state and turns scroll events into requests for older rows. The
 * growth object asks through `grow`, which only notes the rows as owed; a later render then moves
 * the held row up by that many, once there are items above it.
 */
import { useEffect, useState } from 'react';
import type { NativeScrollEvent } from 'react-native';
import type { ChatScroll } from '@/conversation/scroll/useChatScroll';
import { useStableCallback } from '@/lib/async/stableCallback';
import { holdIdleMounts } from '@/ui/timing/idleMount';
import type { DialogState } from '../engine/dialogCore';
import { createFeedGrowth } from './feedGrowth';
import { firstShown, windowAt, windowStart } from './feedWindow';

type Options = {
  state: DialogState;
  targetId: string | undefined;
  scroll: ChatScroll;
  loadOlder: () => Promise<boolean>;
  isGliding: () => boolean;
  onRequest: () => void;
};

/** The index of the first mounted row, and the scroll handlers that move it up. */
export function useFeedWindow({
  state,
  targetId,
  scroll,
  loadOlder,
  isGliding,
  onRequest,
}: Options) {
  const { items, hasOlder, unreadId } = state;
  const [held, setHeld] = useState(() => windowAt(items, firstShown(items, [unreadId, targetId])));
  /** Rows to mount as soon as their page has arrived. */
  const [owed, setOwed] = useState(0);
  const start = windowStart(items, held, targetId);
  // At `start` 0 the debt waits for `loadOlder`. If 20 older items are then prepended, the held
  // key sits at index 20, and one owed row moves the start to 19.
  if (owed > 0 && start > 0) {
    setOwed(0);
    setHeld(windowAt(items, start - owed));
  } else if (items[start]?.key !== held.key) {
    // The held row was replaced, or a target above it widened the window: from now on the row
    // actually shown first is held.
    setHeld(windowAt(items, start));
  }

  const isPositioning = useStableCallback(() => scroll.positioning);
  const grow = useStableCallback((rows: number) => {
    // Returning false tells the growth object that no request is under way, so it may ask again at
    // the next event.
    if (scroll.keyboardMoving() || isGliding() || (start === 0 && !hasOlder)) return false;
    onRequest();
    setOwed(rows);
    if (start === 0) void loadOlder();
    return true;
  });
  const [growth] = useState(() =>
    createFeedGrowth({ viewportHeight: scroll.viewportHeight, isPositioning, grow }),
  );
  useEffect(() => growth.dispose, [growth]);

  return {
    start,
    onContentSizeChange: (_width: number, height: number) => growth.onContentHeight(height),
    onScroll({ nativeEvent }: { nativeEvent: NativeScrollEvent }) {
      holdIdleMounts();
      growth.onScroll(nativeEvent.contentOffset.y, nativeEvent.contentSize.height);
    },
  };
}
