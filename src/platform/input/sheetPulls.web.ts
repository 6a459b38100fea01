import { useEffect, useRef } from 'react';
import type { HostInstance } from 'react-native';
import { pullStart } from './pullStart';
import type { UseSheetPulls } from './sheetPulls.types';

export const useSheetPulls: UseSheetPulls = (enabled) => {
  const content = useRef<HostInstance>(null);
  useEffect(() => {
    const area = content.current as unknown as HTMLElement | null;
    return area && enabled ? preventScrollOnPull(area) : undefined;
  }, [enabled]);
  return content;
};

/** Not by `touch-action: pan-down`, which neither Safari nor Firefox knows. */
export function preventScrollOnPull(area: HTMLElement): () => void {
  let from: ReturnType<typeof pullStart> = null;
  const listening = new AbortController();
  const { signal } = listening;
  area.addEventListener(
    'touchstart',
    (event) => {
      from = pullStart(event, area);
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
