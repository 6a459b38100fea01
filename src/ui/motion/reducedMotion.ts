import { useEffect } from 'react';
import { AccessibilityInfo } from 'react-native';
import { createStore } from '../../lib/store';

const reduced = createStore(false);
let followed = false;

/** Whether the person asked the system for less motion, also when they change their mind meanwhile. */
export function useReducedMotionSetting(): boolean {
  useEffect(follow, []);
  return reduced.useValue();
}

function follow() {
  if (followed) return;
  followed = true;
  AccessibilityInfo.addEventListener('reduceMotionChanged', reduced.set);
  AccessibilityInfo.isReduceMotionEnabled().then(reduced.set, () => {});
}
