import type { HiddenFromAll } from './hiddenFromAll.types';

// The one attribute that also keeps the keyboard out.
export const hiddenFromAll = { inert: true } as HiddenFromAll;
