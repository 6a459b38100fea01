import { useEffect, useState } from 'react';
import { sameCards, type Card } from './cardOrder';

/** Longer than a card takes to fade and the others to close up. */
const GONE_MS = 360;

type Standing<Item> = {
  cards: readonly Item[];
  /** The cards most recently added to an existing list. */
  addedIds: readonly string[];
};

/**
 * The cards in tree order: each keeps its index, and new ones are appended. A hidden one unmounts only when the
 * caller drops it too, so that its page survives a failed removal.
 */
export function useMountedCards<Item extends Card>(
  shown: readonly Item[],
  items: readonly Item[],
): Standing<Item> {
  const [last, setLast] = useState<Standing<Item>>({ cards: shown, addedIds: [] });
  const mounted = withNewest(last, shown);
  if (mounted !== last) setLast(mounted);

  const needed = new Set([...shown, ...items].map(({ id }) => id));
  const gone = mounted.cards.flatMap(({ id }) => (needed.has(id) ? [] : id)).join();
  useEffect(() => {
    if (!gone) return undefined;
    const leave = setTimeout(
      () => setLast((now) => ({ ...now, cards: now.cards.filter(({ id }) => !isIn(gone, id)) })),
      GONE_MS,
    );
    return () => clearTimeout(leave);
  }, [gone]);

  return mounted;
}

const isIn = (ids: string, id: string) => ids.split(',').includes(id);

function withNewest<Item extends Card>(
  mounted: Standing<Item>,
  shown: readonly Item[],
): Standing<Item> {
  const { cards } = mounted;
  const newest = new Map(shown.map((item) => [item.id, item]));
  const old = new Set(cards.map(({ id }) => id));
  const added = shown.filter(({ id }) => !old.has(id));
  // An entirely different list needs no stable order.
  if (added.length > 0 && added.length === shown.length) return { cards: shown, addedIds: [] };
  const kept = cards.map((item) => newest.get(item.id) ?? item);
  if (added.length > 0) return { cards: [...kept, ...added], addedIds: added.map(({ id }) => id) };
  return sameCards(kept, cards) ? mounted : { ...mounted, cards: kept };
}
