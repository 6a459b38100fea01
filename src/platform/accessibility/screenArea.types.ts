import type { ReactNode } from 'react';

/**
 * All of one screen, filling its parent. While `active` is false, nothing in it can be pressed, focused or read out. In
 * a browser the keyboard's focus moves into the screen that becomes active, back to where it was if it has been there.
 */
export type ScreenAreaProps = { active: boolean; children: ReactNode };
