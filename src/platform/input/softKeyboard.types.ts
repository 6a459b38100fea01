import type { ComponentRef, ComponentType, ReactNode, RefCallback } from 'react';
import type { ScrollView, ScrollViewProps } from 'react-native';

export type KeyboardChange = {
  /** From the bottom edge of the window, the safe area included; 0 when it hides. */
  height: number;
  /** Of its animation, in ms; 0 when unknown. */
  duration: number;
};

/** The on-screen keyboard. A browser resizes the window and scrolls to the field by itself. */
export type SoftKeyboard = {
  /** Mounted once, around the whole app. */
  KeyboardRoot: ComponentType<{ children: ReactNode }>;
  /** Makes room for the keyboard, and keeps the caret `bottomOffset` px above it. */
  KeyboardScrollView: ComponentType<
    ScrollViewProps & { ref?: RefCallback<ComponentRef<typeof ScrollView>>; bottomOffset?: number }
  >;
  /** Fires as the keyboard starts to move or changes its height, also inside a sheet. */
  onKeyboardChange(listener: (change: KeyboardChange) => void): () => void;
  /**
   * From now on a keyboard that hides, by the back key too, takes the focus of its input: Android leaves it, and the
   * next tap would bring no `onFocus`.
   */
  installBlurOnKeyboardHide(): void;
  /** Like `focus()`, but also brings back a keyboard that the back key has hidden. */
  showKeyboardFor(input: { focus(): void; isFocused(): boolean } | null): void;
};
