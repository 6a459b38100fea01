import { useEffect } from 'react';
import { AppState } from 'react-native';
import {
  isKeyboardVisible,
  onKeyboardHidden,
  useAnimatedKeyboard,
} from '@/platform/input/animatedKeyboard';
import { KEYBOARD_STATE, type AnimatedKeyboard } from '@/platform/input/animatedKeyboard.types';

/**
 * The keyboard's height and state as shared values. Android hides the keyboard without an animation when the app
 * leaves the foreground, which would leave a composer hanging in mid-air.
 */
export function useAppKeyboard(): AnimatedKeyboard {
  const keyboard = useAnimatedKeyboard();

  useEffect(() => {
    function reset() {
      keyboard.height.set(0);
      keyboard.state.set(KEYBOARD_STATE.closed);
    }
    const listeners = [
      onKeyboardHidden(reset),
      AppState.addEventListener('change', (state) => {
        if (state !== 'active' || !isKeyboardVisible()) reset();
      }),
    ];
    return () => listeners.forEach((listener) => listener.remove());
  }, [keyboard]);

  return keyboard;
}
