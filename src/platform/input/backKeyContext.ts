import { createContext } from 'react';
import { onBackKey } from './backKey';

/** `onBackKey` of the window that a component is rendered in. */
export const BackKeyContext = createContext(onBackKey);

/** For a modal, whose content handles the back key before it does. */
export function createBackKey() {
  const handlers = new Set<() => boolean>();
  return {
    press: () => [...handlers].toReversed().some((handler) => handler()),
    listen(handler: () => boolean) {
      handlers.add(handler);
      return () => void handlers.delete(handler);
    },
  };
}
