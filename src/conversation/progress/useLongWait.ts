/*
 * Runs one timer for each stretch of `active` and tracks the wait when it fires.
 */
import { useEffect, useState } from 'react';
import { track } from '@/analytics/analytics';

const LONG_WAIT_MS = 40_000;

/** True once `active` has held for 40 seconds without interruption. */
export function useLongWait(active: boolean): boolean {
  const [isLong, setLong] = useState(false);

  useEffect(() => {
    if (!active) return undefined;
    const timer = setTimeout(() => {
      setLong(true);
      track('chat_long_wait');
    }, LONG_WAIT_MS);
    return () => {
      clearTimeout(timer);
      setLong(false);
    };
  }, [active]);

  // The clean-up resets `isLong` only after the render in which `active` turns false; the check
  // hides it already there.
  return active && isLong;
}
