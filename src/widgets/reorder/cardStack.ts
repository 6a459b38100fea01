import { createStore } from '@/lib/state/store';

/** A card's offset from its layout position, and the duration of the move. */
export type CardPlace = { y: number; ms: number };

type Dragged = {
  id: string;
  /** Its distance from the top of the stack. */
  top: number;
  /** The order if it were dropped now. */
  order: readonly string[];
};

const IN_LAYOUT: CardPlace = { y: 0, ms: 0 };
/** The time in which cards make room for another. */
const GLIDE_MS = 320;

/**
 * Positions the cards. Moving a web view in the tree reloads it, so cards keep their tree order and are reordered
 * with transforms.
 */
export function createCardStack() {
  const places = createStore<Readonly<Record<string, CardPlace>>>({});
  const heights = new Map<string, number>();
  let inTree: readonly string[] = [];
  let order: readonly string[] = [];
  let dragged: Dragged | null = null;

  const heightsOf = (ids: readonly string[]) => ids.map((id) => heights.get(id) ?? 0);

  const tops = (ids: readonly string[]) => {
    const high = heightsOf(ids);
    return new Map(ids.map((id, index) => [id, topOf(high, index)]));
  };

  function settle(ms: number) {
    const old = places.get();
    const inLayout = tops(inTree);
    const wanted = tops(dragged?.order ?? order);
    if (dragged) wanted.set(dragged.id, dragged.top);
    const placeOf = (id: string): CardPlace => {
      const before = old[id];
      const top = wanted.get(id);
      // A leaving card stays where it is.
      if (top === undefined) return before ?? IN_LAYOUT;
      const y = top - (inLayout.get(id) ?? 0);
      if (y === (before ?? IN_LAYOUT).y) return before ?? IN_LAYOUT;
      // The dragged card follows the finger without animation, and so does a new card.
      return { y, ms: before && id !== dragged?.id ? ms : 0 };
    };
    places.set(Object.fromEntries(inTree.map((id) => [id, placeOf(id)])));
  }

  return {
    useCardPlace: (id: string) => places.useSelector((all) => all[id] ?? IN_LAYOUT),

    measured(id: string, height: number) {
      const isNew = !heights.has(id);
      if (heights.get(id) === height) return;
      heights.set(id, height);
      settle(isNew ? GLIDE_MS : 0);
    },

    /** Sets the mounted cards and their visual order. */
    arrange(mounted: readonly string[], shown: readonly string[]) {
      // A change of the tree alone must not animate.
      const reordered = shown.join() !== order.join();
      inTree = mounted;
      order = shown;
      settle(reordered ? GLIDE_MS : 0);
    },

    /** Sets the dragged card's position; null releases it. */
    drag(card: Dragged | null) {
      if (dragged && !card) order = dragged.order;
      dragged = card;
      settle(GLIDE_MS);
    },

    /** The empty height at the end of the stack, left by hidden cards. */
    emptyHeight: () => sum(heightsOf(inTree)) - sum(heightsOf(order)),

    /** How far from the top a card of this order begins. */
    topIn: (ids: readonly string[], id: string) => tops(ids).get(id) ?? 0,
    heightOf: (id: string) => heights.get(id) ?? 0,

    /** The heights of the visible cards, in visual order. */
    heights: () => heightsOf(order),
  };
}

export type CardStack = ReturnType<typeof createCardStack>;

/** The drop index: the card passes each neighbour once its leading edge crosses that one's middle. */
export function dropIndex(heights: readonly number[], from: number, distance: number): number {
  const top = topOf(heights, from) + distance;
  const bottom = top + (heights[from] ?? 0);
  return heights.filter((height, index) => {
    const middle = topOf(heights, index) + height / 2;
    return index < from ? middle < top : index > from && middle < bottom;
  }).length;
}

export const topOf = (heights: readonly number[], index: number) => sum(heights.slice(0, index));

const sum = (heights: readonly number[]) => heights.reduce((total, height) => total + height, 0);
