import type { Splash } from './splash.types';

/** The page itself shows the picture, before any script has run. */
export const splash: Splash = {
  keep: () => {},
  hide: () => document.getElementById('splash')?.remove(),
};
