import { useEffect } from 'react';
import { lazySheet } from '../../lazy/lazySheet';
import type { SheetProps } from '../sheetProps';

/** Gestures and springs weigh much and no first screen needs them, so they come with the first sheet. */
const SheetWindow = lazySheet(() => import('./SheetWindow'));

export function LazySheetWindow(props: SheetProps) {
  return <SheetWindow {...props} wanted onMissing={props.onClose} />;
}

export const preloadSheetWindow = SheetWindow.preload;

const QUIET_MS = 2500;

/** A screen with a sheet gets it ready once it has itself come to rest. */
export function useSheetPreload() {
  useEffect(() => {
    const quiet = setTimeout(preloadSheetWindow, QUIET_MS);
    return () => clearTimeout(quiet);
  }, []);
}
