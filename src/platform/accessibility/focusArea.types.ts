import type { ReactNode } from 'react';

/**
 * A screen, or another part that others cover; it fills its parent. While `active` is false, nothing in it can be
 * pressed, focused or read out. In a browser the keyboard's focus moves into the area that becomes active: to where it
 * was there before, such as the row that opened the screen above.
 */
export type FocusAreaProps = { active: boolean; children: ReactNode };
