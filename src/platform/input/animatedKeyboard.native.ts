/*
 * Mirrors the on-screen keyboard into two shared values, its height and its phase, which worklets
 * update without a React render. Both are seeded at mount from the controller's current state and
 * then follow the start, move and end events of each keyboard movement.
 */
import { useState } from 'react';
import {
  KeyboardController,
  KeyboardEvents,
  useGenericKeyboardHandler,
} from 'react-native-keyboard-controller';
import { useSharedValue } from 'react-native-reanimated';
import { KEYBOARD_STATE, type KeyboardTracking } from './animatedKeyboard.types';

const { opening, open, closing, closed } = KEYBOARD_STATE;

export const isKeyboardVisible: KeyboardTracking['isKeyboardVisible'] = () =>
  KeyboardController.isVisible();

export const onKeyboardHidden: KeyboardTracking['onKeyboardHidden'] = (listener) =>
  KeyboardEvents.addListener('keyboardDidHide', listener);

export const useAnimatedKeyboard: KeyboardTracking['useAnimatedKeyboard'] = () => {
  // A screen may mount under a keyboard that is already up, and then gets no event for it.
  const [initialHeight] = useState(() =>
    KeyboardController.isVisible() ? KeyboardController.state().height : 0,
  );
  const height = useSharedValue(initialHeight);
  const state = useSharedValue<number>(initialHeight > 0 ? open : closed);
  // Held in state so that callers get the same object on every render.
  const [keyboard] = useState({ height, state });

  useGenericKeyboardHandler(
    {
      onStart: (event) => {
        'worklet';
        // At the start the event carries the height the keyboard is heading for, so 0 means
        // closing.
        state.set(event.height > 0 ? opening : closing);
      },
      onMove: (event) => {
        'worklet';
        height.set(event.height);
      },
      onEnd: (event) => {
        'worklet';
        state.set(event.height > 0 ? open : closed);
        height.set(event.height);
      },
    },
    [],
  );

  return keyboard;
};
