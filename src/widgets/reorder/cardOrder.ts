import { createStore } from '@/lib/state/store';

export type Card = { id: string };

type Removal = {
  /** False, or a rejection, keeps the card. */
  confirm?: () => Promise<boolean>;
  /** Whether the card is gone for good. */
  remove: () => Promise<boolean>;
  onRemoving: () => void;
  onOrderChange: (ids: string[]) => void;
};

/** The visible order. It follows the caller's list, except during a drag and for cards removed optimistically. */
export function createCardOrder<Item extends Card>(items: readonly Item[]) {
  const shown = createStore(items);
  const removing = createStore(false);
  const removed = new Set<string>();
  let latest = items;
  let dragging = false;

  const present = () => latest.filter(({ id }) => !removed.has(id));
  const placeOf = (item: Card) => shown.get().findIndex(({ id }) => id === item.id);

  function putBack(item: Item, place: number): string[] | null {
    removed.delete(item.id);
    if (placeOf(item) >= 0) return null;
    const newest = latest.find(({ id }) => id === item.id) ?? item;
    shown.set(shown.get().toSpliced(place, 0, newest));
    return idsOf(shown.get());
  }

  return {
    shown,
    /** Whether a removal is under way; there is one at a time. */
    removing,

    follow(newest: readonly Item[]) {
      latest = newest;
      for (const id of removed) {
        if (!newest.some((item) => item.id === id)) removed.delete(id);
      }
      const seen = present();
      if (!dragging && !sameCards(seen, shown.get())) shown.set(seen);
    },

    beginDrag() {
      dragging = true;
    },

    /** Ends a drag with the dragged card at its new place; answers the new order, or null when it is the old one. */
    drop(from: number, to: number): string[] | null {
      dragging = false;
      shown.set(afterDrop(moved(shown.get(), from, to), present()));
      return from === to ? null : idsOf(shown.get());
    },

    /** Moves a card up (-1) or down (1); answers the new order, or null when it can't go there. */
    step(item: Item, step: -1 | 1): string[] | null {
      const from = placeOf(item);
      const to = from + step;
      if (from < 0 || to < 0 || to >= shown.get().length) return null;
      shown.set(moved(shown.get(), from, to));
      return idsOf(shown.get());
    },

    async remove(item: Item, { confirm, remove, onRemoving, onOrderChange }: Removal) {
      if (removing.get()) return false;
      removing.set(true);
      try {
        if (confirm && !(await confirm().catch(() => false))) return false;
        const place = Math.max(0, placeOf(item));
        removed.add(item.id);
        shown.set(shown.get().filter(({ id }) => id !== item.id));
        onRemoving();
        if (await remove().catch(() => false)) return true;
        const restored = putBack(item, place);
        if (restored) onOrderChange(restored);
        return false;
      } finally {
        removing.set(false);
      }
    },
  };
}

export type CardOrder<Item extends Card> = ReturnType<typeof createCardOrder<Item>>;

/** Whether these are the same objects in the same order. */
export function sameCards(some: readonly Card[], others: readonly Card[]): boolean {
  return some.length === others.length && some.every((card, place) => card === others[place]);
}

const idsOf = (cards: readonly Card[]) => cards.map(({ id }) => id);

export function moved<T>(list: readonly T[], from: number, to: number): T[] {
  const moving = list.slice(from, from + 1);
  return list.toSpliced(from, 1).toSpliced(to, 0, ...moving);
}

/** The caller's latest cards in the dropped order; those added during the drag go last. */
function afterDrop<Item extends Card>(dropped: readonly Card[], latest: readonly Item[]): Item[] {
  const newest = new Map(latest.map((item) => [item.id, item]));
  const kept = dropped.flatMap(({ id }) => newest.get(id) ?? []);
  return [...kept, ...latest.filter((item) => !kept.includes(item))];
}
