import { createContext } from 'react';
import { onBackKey } from './backKey';

/** `onBackKey` of the window that a component is rendered in. */
export const BackKeyContext = createContext(onBackKey);
