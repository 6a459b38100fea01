type Pull = {
  /** The way down from where the pull began, in px. */
  onPull: (distance: number) => void;
  onRelease: (distance: number) => void;
};

/** Wheels don't tell when they are let go: this long without a turn counts as it. */
const WHEEL_PAUSE_MS = 180;

/** Follows pulls that begin while everything under the finger or pointer is scrolled to its top. */
export function followPull(area: HTMLElement, { onPull, onRelease }: Pull): () => void {
  let from: Touch | null = null;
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

  function onTouchStart({ touches, target }: TouchEvent) {
    from = (touches.length === 1 && isAtTop(target, area) && touches[0]) || null;
  }

  function onTouchMove({ touches: [finger] }: TouchEvent) {
    if (!from || !finger) return;
    const down = finger.clientY - from.clientY;
    // A swipe to the side belongs to what lies in the list.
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

function isAtTop(target: EventTarget | null, area: HTMLElement): boolean {
  let element = target instanceof Element ? target : null;
  while (element && element !== area) {
    if (element.scrollTop > 0) return false;
    element = element.parentElement;
  }
  return true;
}
