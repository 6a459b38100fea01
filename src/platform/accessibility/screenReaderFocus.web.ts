/*
 * Focuses the element without scrolling to it; null does nothing.
 */
import type { FocusForScreenReader } from './screenReaderFocus.types';

export const focusForScreenReader: FocusForScreenReader = (view) =>
  (view as unknown as HTMLElement | null)?.focus({ preventScroll: true });
