import type { DropClickAfterDrag } from './clickAfterDrag.types';

// A dragged element is still under the mouse on release, so the browser fires a click.
export const dropClickAfterDrag: DropClickAfterDrag = () => {
  const drag = new AbortController();
  const options = { capture: true, passive: false, signal: drag.signal };
  window.addEventListener('click', (event) => event.stopPropagation(), options);
  // A finger's click comes later than a mouse's, unless it is prevented here.
  window.addEventListener(
    'touchend',
    (event) => event.cancelable && event.preventDefault(),
    options,
  );
  for (const end of ['pointerup', 'pointercancel']) {
    window.addEventListener(end, () => setTimeout(() => drag.abort()), options);
  }
};
