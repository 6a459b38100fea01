import { useEffect } from 'react';
import { keepOpenInput } from '../navigation/keptInput';

const closers = new Set<() => void>();

/** Lets `closeSheets` close this sheet while it is open. */
export function useOpenSheet(isOpen: boolean, close: () => void) {
  useEffect(() => {
    if (!isOpen) return undefined;
    closers.add(close);
    return () => void closers.delete(close);
  }, [isOpen, close]);
}

/** Closes every open sheet without a question. What was typed is there at its next opening. */
export function closeSheets() {
  keepOpenInput();
  for (const close of closers) close();
}
