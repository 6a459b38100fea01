import type { JSXElementConstructor, ReactNode } from 'react';

/** Wraps everything that uses gesture handlers, such as the reorderable list. */
export type GestureRootType = JSXElementConstructor<{ children: ReactNode }>;
