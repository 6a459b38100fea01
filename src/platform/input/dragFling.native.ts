/*
 * Does nothing on native, where no browser turns the touch into a fling.
 */
import type { PreventFling } from './dragFling.types';

export const preventFling: PreventFling = () => {};
