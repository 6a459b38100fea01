/*
 * Cross-fades the push around the selected cell when the selection changes. `to` and `from` hold
 * the two bubbles, and the single `swell` drives both: one grows with it while the other shrinks.
 */
import { useEffect, useRef } from 'react';
import { Easing, useDerivedValue, useSharedValue, withTiming } from 'react-native-reanimated';
import type { Point } from './hull';
import type { Bubble } from './placement';

const TRANSFER = { duration: 260, easing: Easing.out(Easing.quad) };

/** The bubble around the selected cell, and the fading one around the cell selected before it; `swell` is 1 at rest. */
export function useBubbles(selected: Point | undefined) {
  const to = useSharedValue(bubbleAt(selected));
  const from = useSharedValue(bubbleAt(undefined));
  const swell = useSharedValue(1);
  const shown = useRef(selected);

  useEffect(() => {
    // Compared by identity; this also skips the first run, so an initial selection shows at full
    // strength.
    if (shown.current === selected) return;
    shown.current = selected;
    // Must read `to` and `swell` before they are overwritten: a bubble at half strength then fades
    // from 0.5 without a jump.
    from.set({ ...to.get(), strength: to.get().strength * swell.get() });
    to.set(bubbleAt(selected));
    swell.set(0);
    swell.set(withTiming(1, TRANSFER));
  }, [selected, from, to, swell]);

  const bubbles = useDerivedValue(() => [
    { ...to.get(), strength: to.get().strength * swell.get() },
    { ...from.get(), strength: from.get().strength * (1 - swell.get()) },
  ]);
  return { bubbles, swell };
}

function bubbleAt(cell: Point | undefined): Bubble {
  return { x: cell?.x ?? 0, y: cell?.y ?? 0, strength: cell ? 1 : 0 };
}
