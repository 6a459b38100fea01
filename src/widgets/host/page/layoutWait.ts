import { createStore } from '@/lib/state/store';

/** A page that never reports is shown anyway, this long after load or, at the latest, after mount. */
const AFTER_LOAD_MS = 1_500;
const AFTER_MOUNT_MS = 8_000;

/** Finds out when a card's page is laid out. From then on it stays so, whatever the page does. */
export function createLayoutWait(isLaidOut: boolean) {
  const laidOut = createStore(isLaidOut);
  let hasHeight = false;
  let isReady = false;
  let timer: ReturnType<typeof setTimeout> | undefined;

  function end() {
    clearTimeout(timer);
    laidOut.set(true);
  }

  function endIn(ms: number) {
    clearTimeout(timer);
    if (!laidOut.get()) timer = setTimeout(end, ms);
  }

  function check() {
    if (hasHeight && isReady) end();
  }

  return {
    useLaidOut: laidOut.useValue,
    hasHeight() {
      hasHeight = true;
      check();
    },
    contentReady() {
      isReady = true;
      check();
    },
    mounted: () => endIn(AFTER_MOUNT_MS),
    loaded: () => endIn(AFTER_LOAD_MS),
    drop: () => clearTimeout(timer),
  };
}
