/*
 * Installs the blur listeners once for all cases, then emits keyboard events and counts how often
 * the focused input is blurred.
 */
import { DeviceEventEmitter, TextInput } from 'react-native';
import { keyboardlessInputs } from './keyboardlessInputs';
import { installBlurOnKeyboardHide } from './softKeyboard';

const field = { blur: jest.fn() };
const selectableText = { blur: jest.fn() };

keyboardlessInputs.add(selectableText);
installBlurOnKeyboardHide();

test.each([
  ['a field loses the focus with the keyboard', field, ['keyboardWillHide', 'keyboardDidHide'], 1],
  ['the field of a sheet that has just opened keeps it', field, ['keyboardDidHide'], 0],
  ['so does a selected text', selectableText, ['keyboardWillHide', 'keyboardDidHide'], 0],
])('%s', (_, input, events, times) => {
  input.blur.mockClear();
  jest.spyOn(TextInput.State, 'currentlyFocusedInput').mockReturnValue(input as never);
  // Without `keyboardWillHide` no input is remembered as losing the keyboard, so the second case
  // expects no blur.
  for (const event of events) DeviceEventEmitter.emit(`KeyboardController::${event}`);
  expect(input.blur).toHaveBeenCalledTimes(times);
});
