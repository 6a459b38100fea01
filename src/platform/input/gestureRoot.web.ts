import type { GestureRootType } from './gestureRoot.types';

/** A browser tells every element of its touches. */
export const GestureRoot: GestureRootType = ({ children }) => children;
