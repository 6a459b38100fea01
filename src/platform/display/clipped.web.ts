import type { Clipped } from './clipped.types';

/** A browser scrolls a "hidden" view to reveal a focused or found element, and no finger can scroll it back. */
export const clipped: Clipped = { overflow: 'clip' as Clipped['overflow'] };
