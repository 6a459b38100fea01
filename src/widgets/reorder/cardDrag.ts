import { press, tap } from '../../ui/tokens/haptics';
import { moved, type Card, type CardOrder } from './cardOrder';
import { placeUnder, topOf, type CardStack } from './cardStack';
import { edgeSpeed, type ListScroll } from './listScroll';

type Drag = {
  id: string;
  ids: readonly string[];
  from: number;
  to: number;
  /** The way of the finger. */
  way: number;
  /** How far the list was scrolled when the card was picked up. */
  scrolledAt: number;
};

/** Fingers can't tell more of them apart. */
const TAP_EVERY_MS = 90;

/** What happens to the cards while one of them is carried to another place. */
export function createCardDrag<Item extends Card>(
  order: CardOrder<Item>,
  stack: CardStack,
  scroll: ListScroll,
) {
  let drag: Drag | null = null;
  let frame = 0;
  let tappedAt = 0;

  /** How far the card is from where it was picked up; the list may have been scrolled under it. */
  const wayOf = ({ way, scrolledAt }: Drag) => way + scroll.offset() - scrolledAt;

  function follow(held: Drag) {
    const heights = stack.heights();
    const way = wayOf(held);
    const to = placeUnder(heights, held.from, way);
    if (to !== held.to) tapNowAndThen();
    held.to = to;
    stack.carry({
      id: held.id,
      top: topOf(heights, held.from) + way,
      order: moved(held.ids, held.from, to),
    });
  }

  function tapNowAndThen() {
    if (Date.now() - tappedAt < TAP_EVERY_MS) return;
    tappedAt = Date.now();
    tap();
  }

  function scrollAtEdges(before: number) {
    frame = requestAnimationFrame((now) => {
      if (!drag) return;
      const heights = stack.heights();
      const top = topOf(heights, drag.from) + wayOf(drag) - scroll.offset();
      const bottom = top + (heights[drag.from] ?? 0);
      const speed = edgeSpeed(top, bottom, scroll.seenHeight(), drag.way);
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
      drag = { id: item.id, ids, from, to: from, way: 0, scrolledAt: scroll.offset() };
      order.beginDrag();
      press();
      follow(drag);
      scrollAtEdges(performance.now());
      return true;
    },

    carry(way: number) {
      if (!drag) return;
      drag.way = way;
      follow(drag);
    },

    /** Null when nothing was held; a card that is back at its old place makes no new order. */
    letGo(): { id: string; newOrder: string[] | null } | null {
      cancelAnimationFrame(frame);
      if (!drag) return null;
      const { id, from, to } = drag;
      drag = null;
      stack.carry(null);
      return { id, newOrder: order.drop(from, to) };
    },
  };
}
