import { useEffect, useEffectEvent, useRef } from 'react';
import { useScreenFocused } from './screenFocus';

/** Calls `reload` each time the screen is uncovered again, but not on its first focus. */
export function useReloadOnReturn(reload: () => void) {
  const focused = useScreenFocused();
  const left = useRef(false);
  const onReturn = useEffectEvent(reload);
  useEffect(() => {
    if (focused && left.current) onReturn();
    left.current = !focused;
  }, [focused]);
}
