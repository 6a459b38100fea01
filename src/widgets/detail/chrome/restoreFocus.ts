import { AccessibilityInfo } from 'react-native';

/** Hands the focus back to a closed detail's card, but only while a screen reader is running. */
export function restoreFocusForScreenReader(restoreFocus: (() => void) | undefined) {
  if (!restoreFocus) return;
  AccessibilityInfo.isScreenReaderEnabled().then(
    (enabled) => enabled && restoreFocus(),
    () => {},
  );
}
