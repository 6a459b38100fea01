import type { PreventFling } from './dragFling.types';

// Chromium flings even where nothing scrolls, and spends the next tap on stopping that fling.
export const preventFling: PreventFling = () => {
  const drag = new AbortController();
  const options = { capture: true, passive: false, signal: drag.signal };
  window.addEventListener(
    'touchmove',
    (event) => event.cancelable && event.preventDefault(),
    options,
  );
  for (const end of ['pointerup', 'pointercancel']) {
    window.addEventListener(end, () => drag.abort(), options);
  }
};
