import { TextInput } from 'react-native';
import {
  KeyboardAwareScrollView,
  KeyboardController,
  KeyboardEvents,
  KeyboardProvider,
} from 'react-native-keyboard-controller';
import { keyboardlessInputs } from './keyboardlessInputs';
import type { SoftKeyboard } from './softKeyboard.types';

export const KeyboardRoot: SoftKeyboard['KeyboardRoot'] = KeyboardProvider;

export const KeyboardScrollView: SoftKeyboard['KeyboardScrollView'] = KeyboardAwareScrollView;

// React Native's own events watch only the activity's window, and a sheet has its own.
export const onKeyboardChange: SoftKeyboard['onKeyboardChange'] = (listener) => {
  // The "did" events correct a move that was interrupted or had no animation.
  const events = [
    'keyboardWillShow',
    'keyboardDidShow',
    'keyboardWillHide',
    'keyboardDidHide',
  ] as const;
  const subscriptions = events.map((name) =>
    KeyboardEvents.addListener(name, ({ height, duration }) =>
      listener({ height: name.endsWith('Show') ? height : 0, duration: Math.max(0, duration) }),
    ),
  );
  return () => subscriptions.forEach((subscription) => subscription.remove());
};

export const installBlurOnKeyboardHide: SoftKeyboard['installBlurOnKeyboardHide'] = () => {
  let losing: unknown = null;
  KeyboardEvents.addListener('keyboardWillHide', () => {
    losing = TextInput.State.currentlyFocusedInput();
  });
  KeyboardEvents.addListener('keyboardDidHide', () => {
    // An opening sheet tells of a hidden keyboard too, when its own field may have the focus already.
    const input = TextInput.State.currentlyFocusedInput();
    if (input && input === losing && !keyboardlessInputs.has(input)) input.blur();
    losing = null;
  });
};

export const showKeyboardFor: SoftKeyboard['showKeyboardFor'] = (input) => {
  // An input keeps its focus while the keyboard hides, and React Native ignores `focus()` on a focused input.
  if (input?.isFocused()) KeyboardController.setFocusTo('current');
  else input?.focus();
};
