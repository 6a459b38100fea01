import { startTransition, useEffect, useEffectEvent, useRef, useState } from 'react';
import type { LayoutChangeEvent, LayoutRectangle } from 'react-native';
import type { Store } from '@/lib/state/store';

const KEPT_PX = 5000;
/** Whole blocks at once would stall a scroll back to them. */
const PAGE = 2;

/**
 * How many of a block's `total` rows to mount: none while it is far from the view, then a few more each frame.
 * `height` keeps its room meanwhile. `scrollTop` is that of the scroll view that holds the block.
 */
export function useRowsNearView(total: number, scrollTop: Store<number>) {
  const place = useRef<LayoutRectangle>(null);
  const [kept, setKept] = useState<{ rows: number; height: number } | null>(null);

  function update() {
    if (!place.current) return;
    const { y, height } = place.current;
    const top = scrollTop.get();
    if (y > top + KEPT_PX || y + height < top - KEPT_PX) {
      if (kept?.rows !== 0) startTransition(() => setKept({ rows: 0, height }));
    } else if (kept) {
      const rows = kept.rows + PAGE;
      startTransition(() => setKept(rows < total ? { ...kept, rows } : null));
    }
  }

  const onUpdate = useEffectEvent(update);
  useEffect(() => scrollTop.subscribe(() => onUpdate()), [scrollTop]);
  useEffect(() => {
    if (!kept) return undefined;
    const frame = requestAnimationFrame(() => onUpdate());
    return () => cancelAnimationFrame(frame);
  }, [kept]);

  return {
    rows: kept?.rows ?? total,
    height: kept?.height,
    onLayout({ nativeEvent }: LayoutChangeEvent) {
      place.current = nativeEvent.layout;
    },
  };
}
