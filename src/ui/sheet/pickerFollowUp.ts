import { useRef } from 'react';
import { pickerNeedsPress } from '@/platform/files/pickers';
import { useTimers } from '../timing/timers';

/** A picker that opens while the sheet's window is still going away may close with it. */
const PICKER_OPEN_DELAY_MS = 150;

/** Opens a photo or file picker that was chosen in a sheet: in the press where a browser needs that, else later. */
export function usePickerFollowUp() {
  const timers = useTimers();
  const chosen = useRef<(() => void) | null>(null);
  return {
    /** Call on the press that closes the sheet. */
    choose(open: () => void) {
      const isRepeat = chosen.current !== null;
      chosen.current = open;
      if (pickerNeedsPress && !isRepeat) open();
    },
    /** Call when the sheet has closed. */
    closed() {
      const open = chosen.current;
      chosen.current = null;
      if (open && !pickerNeedsPress) timers.later(open, PICKER_OPEN_DELAY_MS);
    },
  };
}
