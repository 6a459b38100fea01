import { useEffect, useState } from 'react';
import { startStopwatch } from '@/lib/async/stopwatch';

type Run = { seconds: number; elapsedMs: () => number };

/** Seconds that run down to 0, and a way to set them. */
export function useCountdown(): [secondsLeft: number, start: (seconds: number) => void] {
  const [secondsLeft, setSecondsLeft] = useState(0);
  const [run, setRun] = useState<Run>({ seconds: 0, elapsedMs: () => 0 });
  const running = secondsLeft > 0;

  useEffect(() => {
    if (!running) return;
    // Measured, not counted: timers don't run while the phone sleeps.
    const tick = () => setSecondsLeft(Math.ceil(run.seconds - run.elapsedMs() / 1000));
    const ticking = setInterval(tick, 1000);
    return () => clearInterval(ticking);
  }, [running, run]);

  function start(seconds: number) {
    setRun({ seconds, elapsedMs: startStopwatch() });
    setSecondsLeft(Math.ceil(seconds));
  }

  return [Math.max(0, secondsLeft), start];
}
