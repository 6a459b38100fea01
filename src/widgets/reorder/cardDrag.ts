import { press, tap } from '@/ui/tokens/haptics';
import { moved, type Card, type CardOrder } from './cardOrder';
import { dropIndex, topOf, type CardStack } from './cardStack';
import { edgeSpeed, type ListScroll } from './listScroll';

type Drag = {
  id: string;
  ids: readonly string[];
  from: number;
  to: number;
  /** The distance dragged. */
  distance: number;
  /** How far the list was scrolled when the card was picked up. */
  scrolledAt: number;
};

/** Haptics closer together than this blur into one. */
const TAP_EVERY_MS = 90;

/** The drag controller: moves the dragged card and shifts the others. */
export function createCardDrag<Item extends Card>(
  order: CardOrder<Item>,
  stack: CardStack,
  scroll: ListScroll,
) {
  let drag: Drag | null = null;
  let frame = 0;
  let tappedAt = 0;

  /** The card's offset from its pick-up position, including any scrolling since. */
  const distanceOf = ({ distance, scrolledAt }: Drag) => distance + scroll.offset() - scrolledAt;

  function follow(held: Drag) {
    const heights = stack.heights();
    const distance = distanceOf(held);
    const to = dropIndex(heights, held.from, distance);
    if (to !== held.to) tapNowAndThen();
    held.to = to;
    stack.drag({
      id: held.id,
      top: topOf(heights, held.from) + distance,
      order: moved(held.ids, held.from, to),
    });
  }

  function tapNowAndThen() {
    if (performance.now() - tappedAt < TAP_EVERY_MS) return;
    tappedAt = performance.now();
    tap();
  }

  function scrollAtEdges(before: number) {
    frame = requestAnimationFrame((now) => {
      if (!drag) return;
      const heights = stack.heights();
      const top = topOf(heights, drag.from) + distanceOf(drag) - scroll.offset();
      const bottom = top + (heights[drag.from] ?? 0);
      const speed = edgeSpeed(top, bottom, scroll.viewportHeight(), drag.distance);
      // After a pause, such as one in a hidden tab, the list must not leap.
      if (scroll.by((speed * Math.min(now - before, 50)) / 1_000)) follow(drag);
      scrollAtEdges(now);
    });
  }

  return {
    /** False when there is no such card any more. */
    pickUp(item: Item): boolean {
      const ids = order.shown.get().map(({ id }) => id);
      const from = ids.indexOf(item.id);
      if (from < 0) return false;
      drag = { id: item.id, ids, from, to: from, distance: 0, scrolledAt: scroll.offset() };
      order.beginDrag();
      press();
      follow(drag);
      scrollAtEdges(performance.now());
      return true;
    },

    dragTo(distance: number) {
      if (!drag) return;
      drag.distance = distance;
      follow(drag);
    },

    /** Null when nothing was dragged; no new order if the card is back in its old slot. */
    release(): { id: string; newOrder: string[] | null } | null {
      cancelAnimationFrame(frame);
      if (!drag) return null;
      const { id, from, to } = drag;
      drag = null;
      stack.drag(null);
      return { id, newOrder: order.drop(from, to) };
    },
  };
}
