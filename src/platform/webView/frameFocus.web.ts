/** A page may get the focus by accident, say from a screen reader; one that keeps taking it is after the keys. */
const TOLERATED_THEFTS = 2;

/** A frame may report the press that gave it the focus a little later. */
const REPORT_MS = 50;

/** What a frame reports a press with. The page in it never learns this, and so can't claim one. */
export const PRESS_PROOF = crypto.getRandomValues(new Uint32Array(4)).join('-');

let lastFocused: HTMLElement | null = null;
/** Whether the last thing that the person did was to use a text field of the client. */
let isTyping = false;

document.addEventListener('focusin', ({ target }) => {
  if (target instanceof HTMLElement && !(target instanceof HTMLIFrameElement)) lastFocused = target;
});
for (const type of ['focusin', 'pointerdown', 'keydown']) {
  document.addEventListener(type, watchTyping, true);
}

function watchTyping(event: Event) {
  const isTab = event instanceof KeyboardEvent && event.key === 'Tab';
  const { target } = event;
  isTyping =
    !isTab && target instanceof Element && target.matches('input, textarea, [contenteditable]');
}

export function onPressReported(proof: unknown) {
  if (proof === PRESS_PROOF) isTyping = false;
}

/**
 * Takes the focus back from a frame in `holder` that got it by script: the page's own guard stops `focus()`, but a
 * browser has more ways to move it than can be listed. Returns the function that stops watching.
 */
export function returnStolenFocus(holder: () => HTMLElement | null, onRepeated: () => void) {
  let thefts = 0;
  function onBlur() {
    const frame = focusedFrameIn(holder());
    if (!frame) return;
    if (!isWithinReach(frame)) return takeBackFrom(frame);
    setTimeout(() => {
      if (isTyping && focusedFrameIn(holder()) === frame) takeBackFrom(frame);
    }, REPORT_MS);
  }
  function takeBackFrom(frame: HTMLIFrameElement) {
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
