import { useRef } from 'react';

/** An action that waits for a sheet to close: set it with `later`, and pass `run` as the sheet's `onDismissed`. */
export function useFollowUp() {
  const pending = useRef<(() => void) | null>(null);
  return {
    later(action: () => void) {
      pending.current = action;
    },
    run() {
      const action = pending.current;
      pending.current = null;
      action?.();
    },
  };
}
