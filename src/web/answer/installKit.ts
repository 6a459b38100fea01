/*
 * Puts the kit on `window`, with the reduced-motion preference as it is at load.
 */
import { kit } from './kit';

window.kit = { ...kit, reduced: matchMedia('(prefers-reduced-motion: reduce)').matches };
