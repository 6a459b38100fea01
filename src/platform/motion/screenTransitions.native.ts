/*
 * Fixes the native answer to true, with no check at run time.
 */
import type { ScreensAnimate } from './screenTransitions.types';

export const SCREENS_ANIMATE: ScreensAnimate = true;
