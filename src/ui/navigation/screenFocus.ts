import { createContext, use } from 'react';

/** Provided around the home screen and around each pushed screen. */
export const ScreenFocus = createContext(true);

/**
 * Whether no other route covers this screen. Use this, not React Navigation's focus hooks: in a browser the home
 * screen is mounted outside the navigator. `useSceneActive` is also false in a hidden tab or folded section.
 */
export function useScreenFocused(): boolean {
  return use(ScreenFocus);
}
