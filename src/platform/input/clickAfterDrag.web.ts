import type { DropClickAfterDrag } from './clickAfterDrag.types';

// A dragged element is still under the mouse on release, so the browser fires a click.
export const dropClickAfterDrag: DropClickAfterDrag = () => {
  const drop = (event: MouseEvent) => event.stopPropagation();
  const stop = () => window.removeEventListener('click', drop, true);
  window.addEventListener('click', drop, true);
  window.addEventListener('pointerup', () => setTimeout(stop), { capture: true, once: true });
};
