import type { AskBeforeUnload } from './beforeUnload.types';

const ask = (event: BeforeUnloadEvent) => event.preventDefault();

export const askBeforeUnload: AskBeforeUnload = (asks) => {
  if (asks) window.addEventListener('beforeunload', ask);
  // Browsers keep a page with this listener out of their back/forward cache.
  else window.removeEventListener('beforeunload', ask);
};
