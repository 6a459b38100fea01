import { useEffect, useRef, useState } from 'react';

const HOLD_MS = 1000;

/** Follows `text`, but shows each text long enough to be read, skipping those that came and went meanwhile. */
export function useSettledText(text: string): string {
  const [shown, setShown] = useState(text);
  const shownAt = useRef(0);

  useEffect(() => {
    shownAt.current = performance.now();
  }, [shown]);

  useEffect(() => {
    if (text === shown) return undefined;
    const left = Math.max(0, shownAt.current + HOLD_MS - performance.now());
    const timer = setTimeout(() => setShown(text), left);
    return () => clearTimeout(timer);
  }, [text, shown]);

  return shown;
}
