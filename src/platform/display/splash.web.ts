import type { Splash } from './splash.types';

/** `index.html` shows the splash before any script runs. */
export const splash: Splash = {
  keep: () => {},
  hide: () => document.getElementById('splash')?.remove(),
};
