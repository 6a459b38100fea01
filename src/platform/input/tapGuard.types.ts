import type { ComponentType, ReactNode } from 'react';

type Props = {
  /** Names every back button: one leaves several screens by quick taps in one place. */
  getBackLabel: () => string;
  children: ReactNode;
};

export type TapGuarding = {
  /**
   * Mounted once, around the whole app. A press acts only on what the finger was meant for: not on what slides in
   * under an impatient one, nor on what lies beneath something that closed at the touch.
   */
  TapGuard: ComponentType<Props>;
  /**
   * Call from a press after which people who know the way quickly press what has come to lie in the same place, if
   * nothing there does harm. Then only a fast double tap is dropped.
   */
  expectNextTap(): void;
  /** For a control that the system changes itself, and that no guard can keep a touch from. */
  isStrayTouch(): boolean;
};
