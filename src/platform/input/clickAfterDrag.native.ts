import type { DropClickAfterDrag } from './clickAfterDrag.types';

// The gesture has already cancelled the touch on the views below.
export const dropClickAfterDrag: DropClickAfterDrag = () => {};
