/** A timer this late means that the app was suspended: its replies may be waiting right behind. */
const SUSPENDED_MS = 1_000;

/** Calls `onSilence` once nothing has been heard for `ms`. */
export function listenForSilence(ms: number, onSilence: () => void) {
  let due = 0;
  let timer: ReturnType<typeof setTimeout>;

  /** Only notes the time: Android tells of every 8 KB, and a new timer for each would be costly. */
  function heard() {
    due = Date.now() + ms;
  }

  function wait() {
    const wakeAt = due;
    timer = setTimeout(() => {
      if (Date.now() - wakeAt > SUSPENDED_MS) heard();
      if (Date.now() < due) wait();
      else onSilence();
    }, wakeAt - Date.now());
  }

  heard();
  wait();
  return { heard, stop: () => clearTimeout(timer) };
}
