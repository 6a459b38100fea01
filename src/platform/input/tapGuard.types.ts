import type { ComponentType, ReactNode } from 'react';

type Props = {
  /**
   * The labels of buttons whose successor may be pressed at once. One leaves several screens by quick taps on their
   * back buttons, and on a bad line retries again and again.
   */
  getRepeatable: () => readonly string[];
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
