import { useEffect, useState } from 'react';
import { Keyboard, Platform } from 'react-native';
import { onKeyboardChange } from '@/platform/input/softKeyboard';
import { useKeyboardShown } from '@/ui/keyboard/keyboardShown';

/**
 * Whether somebody is typing in the composer. A browser reports no keyboard, and its field loses the focus with
 * every click, also on a suggestion: there the typing lasts until `stop`.
 */
export function useTyping(active: boolean) {
  const [focused, setFocused] = useState(false);
  const [focusRequest, setFocusRequest] = useState(0);
  const keyboardShown = useKeyboardShown() || Platform.OS === 'web';
  if (focused && !active) setFocused(false);
  useEffect(() => onKeyboardChange(({ height }) => height === 0 && setFocused(false)), []);

  return {
    isTyping: focused && keyboardShown,
    /** For the composer's prop of that name. */
    focusRequest,
    start: () => setFocused(true),
    stop: () => {
      Keyboard.dismiss();
      setFocused(false);
    },
    focus: () => setFocusRequest((count) => count + 1),
  };
}
