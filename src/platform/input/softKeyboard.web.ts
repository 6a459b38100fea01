/*
 * Fills the `SoftKeyboard` type with pass-throughs and functions that do nothing.
 */
import { ScrollView } from 'react-native';
import type { SoftKeyboard } from './softKeyboard.types';

export const KeyboardRoot: SoftKeyboard['KeyboardRoot'] = ({ children }) => children;

// react-native-web drops the props it doesn't know, `bottomOffset` among them.
export const KeyboardScrollView: SoftKeyboard['KeyboardScrollView'] = ScrollView;

/**
 * Never calls the listener, but still returns a function, so callers can unsubscribe as on a
 * phone.
 */
export const onKeyboardChange: SoftKeyboard['onKeyboardChange'] = () => () => {};

export const installBlurOnKeyboardHide: SoftKeyboard['installBlurOnKeyboardHide'] = () => {};

export const showKeyboardFor: SoftKeyboard['showKeyboardFor'] = (input) => input?.focus();
