import { createContext, useEffect, useEffectEvent, useState } from 'react';

/** Whether the enclosing sheet has finished opening; true outside a sheet. */
export const SheetOpenedContext = createContext(true);

/** Somebody may hold the sheet halfway with a finger. */
export const SHEET_OPENED_FALLBACK_MS = 900;

/** Calls `onOpened` once: as the sheet settles, or after a while without that. */
export function useSheetOpened(open: boolean, onOpened?: () => void) {
  const [opened, setOpened] = useState(false);
  const reportOpened = useEffectEvent(() => onOpened?.());

  useEffect(() => {
    if (!open) return undefined;
    const timer = setTimeout(() => setOpened(true), SHEET_OPENED_FALLBACK_MS);
    return () => clearTimeout(timer);
  }, [open]);

  useEffect(() => {
    if (opened) reportOpened();
  }, [opened]);

  return { opened, settle: () => setOpened(true) };
}
