import { createContext, use } from 'react';
import { Platform } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { getTabBarDrop, TAB_BAR_CLEARANCE, TAB_BAR_RESERVED } from './tabBarGeometry';

/** Where a composer rests above the bottom safe area, on a pushed screen and above the tab bar. */
export const COMPOSER_SCREEN_OFFSET = 10;
export const COMPOSER_TAB_OFFSET = TAB_BAR_RESERVED + 14;

const KEYBOARD_GAP = 12;

/** The top padding of a screen's header, which keeps off the status bar. */
export const headerPadding = (safeTop: number): number => Math.max(safeTop, 28) + 10;

/** The bottom padding for a home tab's scrolling content. */
export function useTabBarClearance(): number {
  const { bottom } = useSafeAreaInsets();
  return TAB_BAR_CLEARANCE + bottom - getTabBarDrop(Platform.OS, bottom);
}

/** `COMPOSER_TAB_OFFSET` on this device; the composer adds the safe area itself. */
export function useComposerTabOffset(): number {
  const { bottom } = useSafeAreaInsets();
  return COMPOSER_TAB_OFFSET - getTabBarDrop(Platform.OS, bottom);
}

/** How far a composer that rests `baseBottom` above the screen's edge rises with the keyboard. */
export function composerLift(keyboardHeight: number, baseBottom: number): number {
  'worklet';
  return Math.max(0, keyboardHeight + KEYBOARD_GAP - baseBottom);
}

/** The width of the desktop sidebar; 0 on a phone. */
export const SidebarInsetContext = createContext(0);

/** @public Read only by the desktop layout. */
export function useSidebarInset(): number {
  return use(SidebarInsetContext);
}
