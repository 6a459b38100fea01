import { useEffect, useState } from 'react';
import { sameCards, type Card } from './cardOrder';

/** Longer than a card takes to fade and the others to close up. */
const GONE_MS = 360;

type Standing<Item> = {
  cards: readonly Item[];
  /** Those that came last into a list that was already there. */
  addedIds: readonly string[];
};

/**
 * The cards as they stand in the tree: each keeps its place there, and new ones come at the end. One that isn't shown
 * any more goes only when the caller has let go of it too: its removal may fail, and then its page is still there.
 */
export function useStandingCards<Item extends Card>(
  shown: readonly Item[],
  items: readonly Item[],
): Standing<Item> {
  const [last, setLast] = useState<Standing<Item>>({ cards: shown, addedIds: [] });
  const standing = withNewest(last, shown);
  if (standing !== last) setLast(standing);

  const needed = new Set([...shown, ...items].map(({ id }) => id));
  const gone = standing.cards.flatMap(({ id }) => (needed.has(id) ? [] : id)).join();
  useEffect(() => {
    if (!gone) return undefined;
    const leave = setTimeout(
      () => setLast((now) => ({ ...now, cards: now.cards.filter(({ id }) => !isIn(gone, id)) })),
      GONE_MS,
    );
    return () => clearTimeout(leave);
  }, [gone]);

  return standing;
}

const isIn = (ids: string, id: string) => ids.split(',').includes(id);

function withNewest<Item extends Card>(
  standing: Standing<Item>,
  shown: readonly Item[],
): Standing<Item> {
  const { cards } = standing;
  const newest = new Map(shown.map((item) => [item.id, item]));
  const old = new Set(cards.map(({ id }) => id));
  const added = shown.filter(({ id }) => !old.has(id));
  // Of another list altogether nothing needs to stay in place.
  if (added.length > 0 && added.length === shown.length) return { cards: shown, addedIds: [] };
  const kept = cards.map((item) => newest.get(item.id) ?? item);
  if (added.length > 0) return { cards: [...kept, ...added], addedIds: added.map(({ id }) => id) };
  return sameCards(kept, cards) ? standing : { ...standing, cards: kept };
}
