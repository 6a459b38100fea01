import { createStore } from '../../lib/store';

/** How far a card stands from where the layout has it, and how long it takes to get there. */
export type CardPlace = { y: number; ms: number };

type Carried = {
  id: string;
  /** Its distance from the top of the stack. */
  top: number;
  /** The order in which the cards would stand if it were let go now. */
  order: readonly string[];
};

const IN_LAYOUT: CardPlace = { y: 0, ms: 0 };
/** The time in which cards make room for another. */
const GLIDE_MS = 320;

/**
 * Where the cards of a list stand. A web view that is moved in the tree loads afresh, so cards keep their places
 * there, and every other order is made by shifting them.
 */
export function createCardStack() {
  const places = createStore<Readonly<Record<string, CardPlace>>>({});
  const heights = new Map<string, number>();
  let inTree: readonly string[] = [];
  let order: readonly string[] = [];
  let carried: Carried | null = null;

  const heightsOf = (ids: readonly string[]) => ids.map((id) => heights.get(id) ?? 0);

  const tops = (ids: readonly string[]) => {
    const high = heightsOf(ids);
    return new Map(ids.map((id, index) => [id, topOf(high, index)]));
  };

  function settle(ms: number) {
    const old = places.get();
    const inLayout = tops(inTree);
    const wanted = tops(carried?.order ?? order);
    if (carried) wanted.set(carried.id, carried.top);
    const placeOf = (id: string): CardPlace => {
      const before = old[id];
      const top = wanted.get(id);
      // A card that leaves does so where it is.
      if (top === undefined) return before ?? IN_LAYOUT;
      const y = top - (inLayout.get(id) ?? 0);
      if (y === (before ?? IN_LAYOUT).y) return before ?? IN_LAYOUT;
      // What is held follows at once, and what is new doesn't come from anywhere.
      return { y, ms: before && id !== carried?.id ? ms : 0 };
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

    /** Takes over which cards the tree holds, and the order in which they are to be seen. */
    arrange(standing: readonly string[], shown: readonly string[]) {
      // Where only the tree has changed, nothing may be seen to move.
      const reordered = shown.join() !== order.join();
      inTree = standing;
      order = shown;
      settle(reordered ? GLIDE_MS : 0);
    },

    /** Holds a card wherever the finger has it; null lets it go. */
    carry(card: Carried | null) {
      if (carried && !card) order = carried.order;
      carried = card;
      settle(GLIDE_MS);
    },

    /** How much of the stack's end is empty, for cards that aren't to be seen any more. */
    emptyHeight: () => sum(heightsOf(inTree)) - sum(heightsOf(order)),

    /** How far from the top a card of this order begins. */
    topIn: (ids: readonly string[], id: string) => tops(ids).get(id) ?? 0,
    heightOf: (id: string) => heights.get(id) ?? 0,

    /** The heights of the cards from the first to the last that are to be seen. */
    heights: () => heightsOf(order),
  };
}

export type CardStack = ReturnType<typeof createCardStack>;

/** The place of a card carried this way among the others: past each whose middle its leading edge has passed. */
export function placeUnder(heights: readonly number[], from: number, way: number): number {
  const top = topOf(heights, from) + way;
  const bottom = top + (heights[from] ?? 0);
  return heights.filter((height, index) => {
    const middle = topOf(heights, index) + height / 2;
    return index < from ? middle < top : index > from && middle < bottom;
  }).length;
}

export const topOf = (heights: readonly number[], index: number) => sum(heights.slice(0, index));

const sum = (heights: readonly number[]) => heights.reduce((total, height) => total + height, 0);
