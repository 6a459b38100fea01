import { useEffect } from 'react';
import { StatusBar } from 'react-native';

type StatusBarInk = 'light' | 'dark';

let base: StatusBarInk = 'dark';

/**
 * The status bar style while no sheet is open.
 *
 * @public The hooks below restore it by themselves.
 */
export const sheetBaseStatusBar = () => base;

/** Keeps the status bar icons readable over a sheet that dims the app, and restores them when it closes. */
export function useSheetStatusBar(darkBehind: boolean) {
  useEffect(() => {
    if (darkBehind) setInk('light');
    return () => setInk(base);
  }, [darkBehind]);
}

function setInk(ink: StatusBarInk) {
  StatusBar.setBarStyle(`${ink}-content`, true);
}

/** For screens with a dark top: sheets that close over them leave the status bar in `ink`. */
export function useSheetBaseStatusBar(ink: StatusBarInk) {
  useEffect(() => {
    const before = base;
    base = ink;
    return () => void (base = before);
  }, [ink]);
}
