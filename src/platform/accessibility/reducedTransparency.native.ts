/*
 * Reads the setting from the system and passes on its changes until the function that `subscribe`
 * returns is called.
 */
import { AccessibilityInfo } from 'react-native';
import type { ReducedTransparency } from './reducedTransparency.types';

export const reducedTransparency: ReducedTransparency = {
  read: () => AccessibilityInfo.isReduceTransparencyEnabled(),
  subscribe(listener) {
    const subscription = AccessibilityInfo.addEventListener('reduceTransparencyChanged', listener);
    return () => subscription.remove();
  },
};
