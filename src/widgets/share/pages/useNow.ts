import { useEffect, useState } from 'react';

const TICK_MS = 15_000;

/** The time, fresh enough to notice that an expiry hour has passed while the page is open. */
export function useNow(): Date {
  const [now, setNow] = useState(() => new Date());
  useEffect(() => {
    const timer = setInterval(() => setNow(new Date()), TICK_MS);
    return () => clearInterval(timer);
  }, []);
  return now;
}
