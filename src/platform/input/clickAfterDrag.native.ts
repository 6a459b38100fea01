import type { DropClickAfterDrag } from './clickAfterDrag.types';

// The gesture has taken the touch from whatever lies below by then.
export const dropClickAfterDrag: DropClickAfterDrag = () => {};
