let focusActiveScreen: (() => void) | null = null;

/** Moves the focus into the screen that has become active: to `last`, where it was there, if that still exists. */
export function activateScreen(screen: HTMLElement, last: () => HTMLElement | null): () => void {
  const focusScreen = () => focusWithin(screen, last());
  focusScreen();
  focusActiveScreen = focusScreen;
  return () => {
    if (focusActiveScreen === focusScreen) focusActiveScreen = null;
  };
}

/** Call when the focused element may have gone: the next Tab would start at the top of the page. */
export function recoverFocus() {
  if (document.activeElement === document.body) focusActiveScreen?.();
}

function focusWithin(screen: HTMLElement, last: HTMLElement | null) {
  if (screen.contains(document.activeElement)) return;
  // A text field would bring up the on-screen keyboard.
  if (last && !last.matches('input, textarea')) last.focus({ preventScroll: true });
  if (screen.contains(document.activeElement)) return;
  // Focusable only for now, or every press on its background would focus it.
  screen.tabIndex = -1;
  screen.addEventListener('blur', () => screen.removeAttribute('tabindex'), { once: true });
  screen.focus({ preventScroll: true });
}
