import { isAtTop, pullStart } from '@/platform/input/pullStart';

type Pull = {
  /** The distance pulled, in px. */
  onPull: (distance: number) => void;
  onRelease: (distance: number) => void;
};

/** Wheels have no release event: this long without a turn counts as one. */
const WHEEL_PAUSE_MS = 180;

/** Tracks pulls that start while every scroller under the pointer is at its top. */
export function followPull(area: HTMLElement, { onPull, onRelease }: Pull): () => void {
  let from: ReturnType<typeof pullStart> = null;
  let distance = 0;
  let wheelPulls = false;
  let wheelPause: ReturnType<typeof setTimeout> | undefined;

  function pullTo(way: number) {
    distance = Math.max(0, way);
    onPull(distance);
  }

  function release() {
    if (distance > 0) onRelease(distance);
    distance = 0;
    from = null;
    wheelPulls = false;
    wheelPause = undefined;
  }

  const listening = new AbortController();
  const options = { signal: listening.signal, passive: true };

  function onTouchStart(event: TouchEvent) {
    from = pullStart(event, area);
  }

  function onTouchMove({ touches: [finger] }: TouchEvent) {
    if (!from || !finger) return;
    const down = finger.clientY - from.clientY;
    // A horizontal swipe belongs to the list's content.
    if (distance === 0 && Math.abs(finger.clientX - from.clientX) > down) return;
    pullTo(down);
  }

  function onWheel({ deltaY, target }: WheelEvent) {
    if (wheelPause === undefined) wheelPulls = isAtTop(target, area);
    clearTimeout(wheelPause);
    wheelPause = setTimeout(release, WHEEL_PAUSE_MS);
    if (deltaY > 0) wheelPulls = false;
    pullTo(wheelPulls ? distance - deltaY : 0);
  }

  area.addEventListener('touchstart', onTouchStart, options);
  area.addEventListener('touchmove', onTouchMove, options);
  area.addEventListener('touchend', release, options);
  area.addEventListener('touchcancel', release, options);
  area.addEventListener('wheel', onWheel, options);
  return () => {
    clearTimeout(wheelPause);
    listening.abort();
  };
}
