/*
 * Shares one reduce-motion flag among all callers of the hook.
 */
import { useEffect } from 'react';
import { AccessibilityInfo } from 'react-native';
import { createStore } from '@/lib/state/store';

const reduced = createStore(false);
let followed = false;

/** The system's reduce-motion setting, live. */
export function useReducedMotionSetting(): boolean {
  useEffect(follow, []);
  return reduced.useValue();
}

function follow() {
  if (followed) return;
  // Set before subscribing, so later mounts add no second listener.
  followed = true;
  AccessibilityInfo.addEventListener('reduceMotionChanged', reduced.set);
  // A failed query leaves the flag as it was.
  AccessibilityInfo.isReduceMotionEnabled().then(reduced.set, () => {});
}
