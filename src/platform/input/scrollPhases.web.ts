import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

export type ScrollPhase = 'onScrollBeginDrag' | 'onScrollEndDrag' | 'onMomentumScrollEnd';

/** Without a scroll event for this long, the view is at rest. Safari has no `scrollend`. */
const REST_MS = 120;
/** A scroll this soon after a wheel turn or key press is the user's own. */
const INPUT_MS = 250;

/** Derives React Native's drag and momentum events from a browser's. Returns the clean-up. */
export function followScrollPhases(element: HTMLElement, report: (phase: ScrollPhase) => void) {
  let held = false;
  let dragging = false;
  let moves = 0;
  let byUser = false;
  let inputAt = -Infinity;
  let timer: ReturnType<typeof setTimeout> | undefined;

  function endDrag() {
    if (dragging) report('onScrollEndDrag');
    dragging = false;
  }

  function awaitRest() {
    clearTimeout(timer);
    timer = setTimeout(() => {
      if (held) return;
      // A single move that the user didn't make is a jump, for which a phone reports nothing either.
      const glided = byUser || moves > 1;
      [moves, byUser] = [0, false];
      endDrag();
      if (glided) report('onMomentumScrollEnd');
    }, REST_MS);
  }

  function scrolled() {
    moves += 1;
    if (!dragging && (held || performance.now() - inputAt < INPUT_MS)) {
      dragging = byUser = true;
      report('onScrollBeginDrag');
    }
    awaitRest();
  }

  function release() {
    if (!held) return;
    held = false;
    endDrag();
    awaitRest();
  }

  const listening = new AbortController();
  const options = { passive: true, signal: listening.signal };
  element.addEventListener('scroll', scrolled, options);
  for (const type of ['touchstart', 'mousedown']) {
    element.addEventListener(type, () => (held = true), options);
  }
  for (const type of ['wheel', 'keydown']) {
    element.addEventListener(type, () => (inputAt = performance.now()), options);
  }
  for (const type of ['touchend', 'touchcancel', 'mouseup']) {
    window.addEventListener(type, release, { ...options, capture: true });
  }
  return () => {
    listening.abort();
    clearTimeout(timer);
  };
}

export function scrollEventOf(element: HTMLElement) {
  const nativeEvent = {
    contentOffset: { x: element.scrollLeft, y: element.scrollTop },
    contentSize: { width: element.scrollWidth, height: element.scrollHeight },
    layoutMeasurement: { width: element.offsetWidth, height: element.offsetHeight },
  };
  return { nativeEvent, timeStamp: Date.now() } as NativeSyntheticEvent<NativeScrollEvent>;
}
