import { sameIds } from '@/lib/idLists';

/** The gap between neighbouring cards. */
export const CARD_GAP = 16;

/** The order with `id` at a place; the same list when nothing moves. */
export function withSlideAt(order: string[], id: string | null, place: number): string[] {
  'worklet';
  const from = id === null ? -1 : order.indexOf(id);
  const to = Math.max(0, Math.min(order.length - 1, Math.round(place)));
  if (id === null || from === -1 || from === to) return order;
  const moved = order.slice();
  moved.splice(from, 1);
  moved.splice(to, 0, id);
  return moved;
}

/** What a drop means against the deck as it is now. It is stale when a slide came or went during the drag. */
export function dropOutcome(dropped: string[], current: string[]): 'unchanged' | 'moved' | 'stale' {
  if (!sameIds(dropped, current)) return 'stale';
  return dropped.every((id, place) => id === current[place]) ? 'unchanged' : 'moved';
}
