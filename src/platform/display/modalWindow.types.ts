import type { ReactNode } from 'react';

/**
 * A transparent modal above everything else. While it is mounted nothing behind it can be pressed, focused or read
 * out; it takes the focus and restores it on unmount.
 */
export type ModalWindowProps = {
  /** The modal's accessibility label. */
  label?: string;
  /** The system back key or gesture, Escape in a browser. The modal never closes by itself. */
  onBack: () => void;
  children: ReactNode;
};
