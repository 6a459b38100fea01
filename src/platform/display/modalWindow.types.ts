import type { ReactNode } from 'react';

/**
 * A see-through window above everything drawn so far. While it is there nothing behind it can be pressed,
 * focused or read out; the focus comes in with it and goes back when it is gone.
 */
export type ModalWindowProps = {
  /** What a screen reader calls the window. */
  label?: string;
  /** The system's back key or gesture, Escape in a browser. The window itself never closes by them. */
  onBack: () => void;
  children: ReactNode;
};
