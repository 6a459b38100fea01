import type { Announce } from './announce.types';

let region: HTMLElement | null = null;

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
  // The same text twice is read again only when the region was empty in between.
  setTimeout(() => (spoken.textContent = text), 50);
};
