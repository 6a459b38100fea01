import type { DropClickAfterDrag } from './clickAfterDrag.types';

// Whatever moves along with the mouse is still under it when the button comes up: a click, to a browser.
export const dropClickAfterDrag: DropClickAfterDrag = () => {
  const drop = (event: MouseEvent) => event.stopPropagation();
  const stop = () => window.removeEventListener('click', drop, true);
  window.addEventListener('click', drop, true);
  window.addEventListener('pointerup', () => setTimeout(stop), { capture: true, once: true });
};
