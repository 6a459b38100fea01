import { useEffect, useState } from 'react';

/** Seconds that run down to 0, and a way to set them. */
export function useCountdown(): [secondsLeft: number, start: (seconds: number) => void] {
  const [{ now, end }, setClock] = useState({ now: 0, end: 0 });
  const running = now < end;

  useEffect(() => {
    if (!running) return;
    // Derived from the clock, as timers don't run while the phone sleeps.
    const tick = () => setClock((clock) => ({ ...clock, now: Date.now() }));
    const ticking = setInterval(tick, 1000);
    return () => clearInterval(ticking);
  }, [running, end]);

  function start(seconds: number) {
    const started = Date.now();
    setClock({ now: started, end: started + seconds * 1000 });
  }

  return [Math.max(0, Math.ceil((end - now) / 1000)), start];
}
