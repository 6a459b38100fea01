import type { SharedValue } from 'react-native-reanimated';

export const KEYBOARD_STATE = { unknown: 0, opening: 1, open: 2, closing: 3, closed: 4 } as const;

/** The on-screen keyboard, frame by frame. `height` is how much of the window it covers. */
export type AnimatedKeyboard = { height: SharedValue<number>; state: SharedValue<number> };

export type KeyboardTracking = {
  useAnimatedKeyboard(): AnimatedKeyboard;
  isKeyboardVisible(): boolean;
  /** Fires once the keyboard has finished hiding, also inside a sheet. */
  onKeyboardHidden(listener: () => void): { remove(): void };
};
