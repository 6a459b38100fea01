import { onSessionReset } from '@/lib/state/sessionReset';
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
  // A repeated text is announced again only if the live region was emptied in between.
  setTimeout(() => (spoken.textContent = text), 50);
};

// Not any sooner: a screen reader may read the text only once it has finished what it is saying.
onSessionReset(() => {
  region?.remove();
  region = null;
});
