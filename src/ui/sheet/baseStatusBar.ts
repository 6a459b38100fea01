import { useEffect } from 'react';
import { StatusBar } from 'react-native';

type StatusBarInk = 'light' | 'dark';

let base: StatusBarInk = 'dark';

/** The colour of the status bar's signs while no sheet is open. */
export const sheetBaseStatusBar = () => base;

/** Keeps the signs readable over a sheet that darkens the whole app, and sets them right as a sheet goes. */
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
