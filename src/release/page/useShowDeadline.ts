import { useEffect, useEffectEvent } from 'react';
import { useAppActive } from '@/ui/timing/appActive';

const SHOW_WITHIN_MS = 6_000;
const TICK_MS = 250;

/**
 * Calls `onMissed` when a page takes too long to report its first frame. Time in the background doesn't count, and
 * neither does a blocked JS thread, which could not have heard the report: hence ticks, not one timeout.
 */
export function useShowDeadline(isShown: boolean, onMissed: () => void) {
  const isActive = useAppActive();
  const miss = useEffectEvent(onMissed);

  useEffect(() => {
    if (isShown || !isActive) return undefined;
    let waited = 0;
    const timer = setInterval(() => {
      waited += TICK_MS;
      if (waited === SHOW_WITHIN_MS) miss();
    }, TICK_MS);
    return () => clearInterval(timer);
  }, [isShown, isActive]);
}
