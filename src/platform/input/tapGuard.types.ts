import type { ComponentType, ReactNode } from 'react';

export type TapGuarding = {
  /**
   * Mounted once, around the whole app. A press acts only on what the finger was meant for: not on what slides in
   * under a double tap, nor on what lies beneath something that closed at the touch.
   */
  TapGuard: ComponentType<{ children: ReactNode }>;
  /** Call from a press after which one quickly presses its successor in the same place. */
  expectNextTap(): void;
};
