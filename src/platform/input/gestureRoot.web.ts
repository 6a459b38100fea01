import type { GestureRootType } from './gestureRoot.types';

/** Pointer events need no root view. */
export const GestureRoot: GestureRootType = ({ children }) => children;
