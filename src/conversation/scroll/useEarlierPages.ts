import { startTransition, useLayoutEffect, useRef, useState } from 'react';
import type { NativeScrollEvent } from 'react-native';
import { distanceToEnd } from '@/ui/lists/distanceToEnd';
import { createMountStages } from './mountStages';
import type { ChatScroll } from './useChatScroll';

/** One question with its answer. */
const PAGE = 2;
/** A page takes several frames, so enough must lie ahead for a few hard flicks. */
const PAGE_AHEAD_PX = 7000;
const END_SLACK = 4;
/** A fling that an animated scroll interrupts still reports for a few frames. */
const LATE_EVENTS_MS = 250;

/** Lowers `first`, the index of the first mounted row, by a page whenever the user nears the top. */
export function useEarlierPages(
  scroll: ChatScroll,
  first: number,
  setFirst: (first: number) => void,
) {
  const [stages] = useState(createMountStages);
  useLayoutEffect(() => stages.play(), [stages, first]);

  // The scroll events between a new page and its layout still tell the old offset.
  const awaitsLayout = useRef(false);
  const pausedAt = useRef<number | null>(null);
  const lastOffset = useRef(0);
  const isAdding = () => awaitsLayout.current || stages.isPending();

  return {
    stages,
    isAdding,
    /**
     * Adds no page until the user scrolls up again. Call it with an animated scroll: rows added above make that
     * fall short in a browser, and cancel it on Android.
     */
    pause() {
      pausedAt.current = performance.now();
    },
    onContentSizeChange() {
      awaitsLayout.current = false;
    },
    onScroll(event: NativeScrollEvent) {
      const { y } = event.contentOffset;
      // At the end the offset also falls by itself, as when the keyboard closes.
      const isAtEnd = distanceToEnd(event) < END_SLACK;
      const wentUp = y < lastOffset.current && !isAtEnd;
      lastOffset.current = y;
      if (pausedAt.current !== null) {
        if (!wentUp || performance.now() - pausedAt.current < LATE_EVENTS_MS) return;
        pausedAt.current = null;
      }
      if (first === 0 || y > PAGE_AHEAD_PX || scroll.positioning || isAdding()) return;
      awaitsLayout.current = true;
      // A browser keeps the visible rows in place only when it isn't at the very top.
      if (y < 1) scroll.scrollRef.current?.scrollTo({ y: 1, animated: false });
      stages.holdBefore(first);
      startTransition(() => setFirst(Math.max(0, first - PAGE)));
    },
  };
}
