/*
 * Connects the drag controller to React state: which card is held, which was dropped last, and
 * what the caller has been told. A drop reports its new order at once, but the end of dragging
 * only after a delay.
 */
import { useEffect, useRef, useState } from 'react';
import { useStableCallback } from '@/lib/async/stableCallback';
import { createCardDrag } from './cardDrag';
import type { Card, CardOrder } from './cardOrder';
import type { CardStack } from './cardStack';
import type { ListScroll } from './listScroll';

/** Long enough for the release not to press what is under it. */
const DRAG_ENDS_MS = 110;

type Told = {
  onOrderChange: (ids: string[]) => void;
  onDraggingChange?: (dragging: boolean) => void;
};

/** Drag-to-reorder, reporting each drop to the caller. */
export function useCardDrag<Item extends Card>(
  order: CardOrder<Item>,
  stack: CardStack,
  scroll: ListScroll,
  { onOrderChange, onDraggingChange }: Told,
) {
  // Created once, so it keeps the order, stack and scroll of the first render.
  const [drag] = useState(() => createCardDrag(order, stack, scroll));
  const [heldId, setHeldId] = useState<string | null>(null);
  const [releasedId, setReleasedId] = useState<string | null>(null);
  const toldDragging = useRef(false);
  const ending = useRef<ReturnType<typeof setTimeout>>(undefined);

  // Reports changes only, so repeated calls with the same value don't reach the caller.
  function tell(dragging: boolean) {
    if (toldDragging.current === dragging) return;
    toldDragging.current = dragging;
    onDraggingChange?.(dragging);
  }

  // On unmount the drag ends at once: no timer is left behind, and no new order is reported.
  const leave = useStableCallback(() => {
    clearTimeout(ending.current);
    drag.release();
    tell(false);
  });
  useEffect(() => leave, [leave]);

  const pickUp = useStableCallback((item: Item) => {
    if (!drag.pickUp(item)) return;
    // A pick-up within 110 ms of a drop cancels the pending false, so the caller sees one
    // continuous drag.
    clearTimeout(ending.current);
    setHeldId(item.id);
    setReleasedId(null);
    tell(true);
  });

  const release = useStableCallback(() => {
    const dropped = drag.release();
    if (!dropped) return;
    setHeldId(null);
    setReleasedId(dropped.id);
    ending.current = setTimeout(() => tell(false), DRAG_ENDS_MS);
    if (dropped.newOrder) onOrderChange(dropped.newOrder);
  });

  return { heldId, releasedId, pickUp, dragTo: drag.dragTo, release };
}
