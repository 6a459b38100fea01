/*
 * Sends the view a focus event; a null view is ignored.
 */
import { AccessibilityInfo } from 'react-native';
import type { FocusForScreenReader } from './screenReaderFocus.types';

export const focusForScreenReader: FocusForScreenReader = (view) => {
  if (view) AccessibilityInfo.sendAccessibilityEvent(view, 'focus');
};
