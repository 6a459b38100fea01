import type { JSXElementConstructor, ReactNode } from 'react';

/** Stands around everything whose touches gestures may take over, such as the list whose rows are carried. */
export type GestureRootType = JSXElementConstructor<{ children: ReactNode }>;
