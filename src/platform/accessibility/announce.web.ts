import type { Announce } from './announce.types';

/** Long enough for any screen reader to take the text up. */
const KEPT_MS = 7_000;

let region: HTMLElement | null = null;
let clearing: ReturnType<typeof setTimeout> | undefined;

function liveRegion(): HTMLElement {
  if (region) return region;
  region = document.createElement('div');
  region.setAttribute('aria-live', 'polite');
  region.style.cssText =
    'position:absolute;width:1px;height:1px;overflow:hidden;clip-path:inset(50%)';
  document.body.append(region);
  return region;
}

export const announce: Announce = (text) => {
  const spoken = liveRegion();
  spoken.textContent = '';
  // A repeated text is announced again only if the live region was emptied in between.
  setTimeout(() => (spoken.textContent = text), 50);
  // An answer would otherwise stay in the page after a sign-out.
  clearTimeout(clearing);
  clearing = setTimeout(() => (spoken.textContent = ''), KEPT_MS);
};
