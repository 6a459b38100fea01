import { sameJson } from './store';

/**
 * Structural sharing: what is unchanged keeps its identity, so that only the rows that differ render again. Returns the
 * old list when nothing changed.
 */
export function keepUnchanged<Item extends { id: string }>(old: Item[], fresh: Item[]): Item[] {
  const known = new Map(old.map((item) => [item.id, item]));
  const kept = fresh.map((item) => {
    const before = known.get(item.id);
    return before && sameJson(before, item) ? before : item;
  });
  const same = kept.length === old.length && kept.every((item, place) => item === old[place]);
  return same ? old : kept;
}
