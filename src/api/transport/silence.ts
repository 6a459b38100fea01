import { startStopwatch } from '@/lib/async/stopwatch';

/** A timer this late means that the app was suspended: its replies may be waiting right behind. */
const SUSPENDED_MS = 1_000;

/** Calls `onSilence` once nothing has been heard for `ms`. */
export function listenForSilence(ms: number, onSilence: () => void) {
  let silentMs = startStopwatch();
  let timer: ReturnType<typeof setTimeout>;

  /** Only notes the time: Android tells of every 8 KB, and a new timer for each would be costly. */
  function heard() {
    silentMs = startStopwatch();
  }

  function wait() {
    const pause = ms - silentMs();
    const pausedMs = startStopwatch();
    timer = setTimeout(() => {
      if (pausedMs() - pause > SUSPENDED_MS) heard();
      if (silentMs() < ms) wait();
      else onSilence();
    }, pause);
  }

  wait();
  return { heard, stop: () => clearTimeout(timer) };
}
