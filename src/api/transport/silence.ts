/** A timer this late means that the app was suspended: its replies may be waiting right behind. */
const SUSPENDED_MS = 1_000;

/** Calls `onSilence` once nothing has been heard for `ms`. */
export function listenForSilence(ms: number, onSilence: () => void) {
  let due = 0;
  let timer: ReturnType<typeof setTimeout>;

  function heard() {
    clearTimeout(timer);
    due = Date.now() + ms;
    timer = setTimeout(() => (Date.now() - due > SUSPENDED_MS ? heard() : onSilence()), ms);
  }

  heard();
  return { heard, stop: () => clearTimeout(timer) };
}
