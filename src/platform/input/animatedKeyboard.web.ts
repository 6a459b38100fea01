import { useEffect, useState } from 'react';
import { useSharedValue } from 'react-native-reanimated';
import { KEYBOARD_STATE, type KeyboardTracking } from './animatedKeyboard.types';

export const isKeyboardVisible: KeyboardTracking['isKeyboardVisible'] = () => coveredHeight() > 0;

/** The viewport's own events already bring the height back to 0. */
export const onKeyboardHidden: KeyboardTracking['onKeyboardHidden'] = () => ({ remove() {} });

function coveredHeight(): number {
  const viewport = window.visualViewport;
  // Pinch zoom shrinks the visual viewport too.
  if (!viewport || viewport.scale !== 1) return 0;
  const covered = Math.round(window.innerHeight - viewport.height - viewport.offsetTop);
  return covered > 1 ? covered : 0;
}

/** Stays at 0 in browsers that shrink the page for the keyboard; the others lay the keyboard over it. */
export const useAnimatedKeyboard: KeyboardTracking['useAnimatedKeyboard'] = () => {
  const height = useSharedValue(0);
  const state = useSharedValue<number>(KEYBOARD_STATE.closed);
  const [keyboard] = useState({ height, state });

  useEffect(() => {
    const viewport = window.visualViewport;
    if (!viewport) return undefined;
    const update = () => {
      const covered = coveredHeight();
      height.set(covered);
      state.set(covered > 0 ? KEYBOARD_STATE.open : KEYBOARD_STATE.closed);
    };
    update();
    viewport.addEventListener('resize', update);
    viewport.addEventListener('scroll', update);
    return () => {
      viewport.removeEventListener('resize', update);
      viewport.removeEventListener('scroll', update);
    };
  }, [height, state]);

  return keyboard;
};
