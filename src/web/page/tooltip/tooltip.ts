import { mountTooltip } from './mountTooltip';

declare global {
  interface Window {
    PelmoraTooltip?: { version: number; mount: typeof mountTooltip };
  }
}

const VERSION = 4;

// A widget may bring a copy of its own: the newest of them serves the page.
if (!((window.PelmoraTooltip?.version ?? 0) >= VERSION)) {
  window.PelmoraTooltip = Object.freeze({ version: VERSION, mount: mountTooltip });
}
