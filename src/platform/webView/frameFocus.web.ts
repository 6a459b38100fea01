/** A page may get the focus by accident, say from a screen reader; one that keeps taking it is after the keys. */
const TOLERATED_THEFTS = 2;

let lastFocused: HTMLElement | null = null;

document.addEventListener('focusin', ({ target }) => {
  if (target instanceof HTMLElement && !(target instanceof HTMLIFrameElement)) lastFocused = target;
});

/**
 * Takes the focus back from a frame in `holder` that got it by script: the page's own guard stops `focus()`, but a
 * browser has more ways to move it than can be listed. Returns the function that stops watching.
 */
export function returnStolenFocus(holder: () => HTMLElement | null, onRepeated: () => void) {
  let thefts = 0;
  function onBlur() {
    const frame = focusedFrameIn(holder());
    if (!frame || isWithinReach(frame)) return;
    thefts += 1;
    if (thefts > TOLERATED_THEFTS) onRepeated();
    // A focus change made inside the blur event is ignored.
    setTimeout(() => {
      frame.blur();
      lastFocused?.focus({ preventScroll: true });
    });
  }
  window.addEventListener('blur', onBlur);
  return () => window.removeEventListener('blur', onBlur);
}

/** Replays an Escape that a page reports. Any page can claim one, so it counts only while the person is in it. */
export function forwardEscape(holder: HTMLElement | null) {
  const frame = focusedFrameIn(holder);
  if (!frame || !isWithinReach(frame)) return;
  // The page may linger while it slides away, and would swallow the next press.
  frame.blur();
  frame.dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape', bubbles: true }));
}

function focusedFrameIn(holder: HTMLElement | null): HTMLIFrameElement | null {
  const focused = document.activeElement;
  return focused instanceof HTMLIFrameElement && holder?.contains(focused) ? focused : null;
}

/** Whether a person could have put the focus there: not in a preview, a hidden screen or under a sheet. */
function isWithinReach(frame: HTMLIFrameElement): boolean {
  const sheet = [...document.querySelectorAll('[aria-modal="true"]')].at(-1);
  return (
    getComputedStyle(frame).pointerEvents !== 'none' &&
    !frame.closest('[inert]') &&
    (!sheet || sheet.contains(frame))
  );
}
