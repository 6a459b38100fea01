import {
  KeyboardAwareScrollView,
  KeyboardController,
  KeyboardEvents,
  KeyboardProvider,
} from 'react-native-keyboard-controller';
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

export const showKeyboardFor: SoftKeyboard['showKeyboardFor'] = (input) => {
  // The back key leaves the input focused, and React Native ignores `focus()` on a focused input.
  if (input?.isFocused()) KeyboardController.setFocusTo('current');
  else input?.focus();
};
