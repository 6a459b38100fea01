/** Each moves the focus into an active area; the last became active last. */
const areas: (() => void)[] = [];

/** Moves the focus into an area that has become active: to `last`, where it was there before, if that still exists. */
export function activateArea(area: HTMLElement, last: () => HTMLElement | null): () => void {
  const focus = () => focusWithin(area, last());
  focus();
  areas.push(focus);
  return () => void areas.splice(areas.indexOf(focus), 1);
}

/** Call when the focused element may have gone: the next Tab would start at the top of the page. */
export function recoverFocus() {
  for (const focus of areas.toReversed()) {
    if (document.activeElement !== document.body) return;
    focus();
  }
}

function focusWithin(area: HTMLElement, last: HTMLElement | null) {
  if (area.contains(document.activeElement)) return;
  // A text field would bring up the on-screen keyboard.
  if (last && !last.matches('input, textarea')) last.focus({ preventScroll: true });
  if (area.contains(document.activeElement)) return;
  // Focusable only for now, or every press on its background would focus it.
  area.tabIndex = -1;
  area.addEventListener('blur', () => area.removeAttribute('tabindex'), { once: true });
  area.focus({ preventScroll: true });
}
