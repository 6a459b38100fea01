import type { ChatScroll } from '@/conversation/scroll/useChatScroll';
import { createStore } from '@/lib/state/store';
import { isMessage, type DialogItem } from '../engine/dialogItems';

export const FEED_PADDING = 12;
const TARGET_GAP = 12;
const GLIDE_MS = 1500;
/** Lets a new answer lay out: before that, the list is too short to bring its question to the top. */
const ANSWER_LAYOUT_MS = 80;
/** How long a new answer's cards and widgets are waited for. */
const ANSWER_LOADS_MS = 5000;

/** The message to bring into view. `flash` is 0 until the list has scrolled there, then new for every request. */
export type MessageTarget = { id: string; flash: number };

export type FeedScroller = ReturnType<typeof createFeedScroller>;

/** Knows where the mounted rows are, and scrolls to them. */
export function createFeedScroller(scroll: ChatScroll, messageId?: string | null) {
  const target = createStore<MessageTarget | null>(messageId ? { id: messageId, flash: 0 } : null);
  // Positions are sums of heights: a browser reports a row that resizes, but not one that only moves.
  const heights = new Map<string, number>();
  let rows: readonly DialogItem[] = [];
  let isShown = false;
  let flashes = 0;
  let glidesUntil = 0;
  let endGlidesUntil = 0;
  /** The row that the list was last sent to, and may have been too short to bring to the top. */
  let followed = { id: '', until: 0 };

  function positionOf(id: string): number | null {
    let y = FEED_PADDING;
    for (const row of rows) {
      const height = heights.get(row.key);
      if (height === undefined) return null;
      if (isMessage(row, id)) return y;
      y += height;
    }
    return null;
  }

  function scrollTo(id: string) {
    glidesUntil = performance.now() + GLIDE_MS;
    scroll.releasePin();
    requestAnimationFrame(() => {
      const y = positionOf(id);
      if (y !== null)
        scroll.scrollRef.current?.scrollTo({ y: Math.max(0, y - TARGET_GAP), animated: true });
    });
  }

  function reachTarget() {
    const wanted = target.get();
    if (!wanted || wanted.flash > 0 || !isShown || positionOf(wanted.id) === null) return;
    flashes += 1;
    target.set({ id: wanted.id, flash: flashes });
    followed = { id: wanted.id, until: Infinity };
    scrollTo(wanted.id);
  }

  /** The last row grows when a card loads or a review is answered; whoever still watches it must see what comes. */
  function followGrowth(key: string, oldHeight: number) {
    const [y, goal] = [positionOf(key), positionOf(followed.id)];
    if (
      key !== rows.at(-1)?.key ||
      y === null ||
      goal === null ||
      performance.now() > followed.until
    )
      return;
    const top = scroll.scrollOffset();
    const isWatched =
      y + oldHeight <= top + scroll.viewportHeight() || performance.now() < glidesUntil;
    // Never upwards: past the goal, the user has scrolled on by themselves.
    if (isWatched && goal - TARGET_GAP > top) setTimeout(scrollTo, ANSWER_LAYOUT_MS, followed.id);
  }

  function revealNew(key: string) {
    if (key === followed.id && performance.now() < followed.until) scrollTo(key);
  }

  function toEnd() {
    followed.until = 0;
    endGlidesUntil = performance.now() + GLIDE_MS;
    scroll.releasePin();
    setTimeout(scroll.scrollToEnd, ANSWER_LAYOUT_MS);
  }

  return {
    target,
    /** An animated scroll heads for a fixed offset: rows added above meanwhile would make it miss. */
    isGliding: () => performance.now() < glidesUntil,
    clearTarget: () => target.set(null),

    show(id: string) {
      target.set({ id, flash: 0 });
      reachTarget();
    },

    /** `shown` is false while the list is hidden to be placed. */
    setRows(mounted: readonly DialogItem[], shown: boolean) {
      [rows, isShown] = [mounted, shown];
      reachTarget();
    },

    onRowLayout(key: string, height: number) {
      const oldHeight = heights.get(key);
      heights.set(key, height);
      if (oldHeight === undefined) revealNew(key);
      else if (height > oldHeight) followGrowth(key, oldHeight);
      scroll.settle();
      reachTarget();
    },

    reset(loading: boolean) {
      heights.clear();
      followed.until = 0;
      [rows, isShown] = [[], false];
      scroll.resetScroll(loading);
    },

    /** Call when the user touches the list. */
    stopFollowing() {
      followed.until = 0;
      endGlidesUntil = 0;
    },

    toEnd,

    followEnd(answerId?: string) {
      if (!scroll.isAtEnd() && performance.now() > endGlidesUntil) return;
      if (answerId) followed = { id: answerId, until: performance.now() + ANSWER_LOADS_MS };
      else toEnd();
    },

    toQuestion(keys: string[]) {
      const known = keys.find((key) => rows.some((row) => isMessage(row, key)));
      if (!known) return;
      followed = { id: known, until: performance.now() + ANSWER_LOADS_MS };
      setTimeout(scrollTo, ANSWER_LAYOUT_MS, known);
    },

    unread(answerId: string | null) {
      scroll.openAt(answerId && !target.get() ? () => positionOf(answerId) : null);
    },
  };
}
