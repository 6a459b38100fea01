import { useEffect, useRef } from 'react';
import type { HostInstance } from 'react-native';
import { isAtTop } from './isAtTop';
import type { UseSheetPulls } from './sheetPulls.types';

export const useSheetPulls: UseSheetPulls = (enabled) => {
  const content = useRef<HostInstance>(null);
  useEffect(() => {
    const area = content.current as unknown as HTMLElement | null;
    return area && enabled ? leavePulls(area) : undefined;
  }, [enabled]);
  return content;
};

/** Not by `touch-action: pan-down`, which neither Safari nor Firefox knows. */
export function leavePulls(area: HTMLElement): () => void {
  let from: Touch | null = null;
  const listening = new AbortController();
  const { signal } = listening;
  area.addEventListener(
    'touchstart',
    ({ touches, target }) => {
      from = (touches.length === 1 && isAtTop(target, area) && touches[0]) || null;
    },
    { signal, passive: true },
  );
  // There before the touch: a browser doesn't wait for a listener that is added during it.
  area.addEventListener(
    'touchmove',
    (event) => {
      const [finger] = event.touches;
      if (!from || !finger || !event.cancelable) return;
      const down = finger.clientY - from.clientY;
      if (down > Math.abs(finger.clientX - from.clientX)) event.preventDefault();
    },
    { signal, passive: false },
  );
  return () => listening.abort();
}
