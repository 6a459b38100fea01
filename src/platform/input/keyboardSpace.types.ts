import type { ComponentType } from 'react';

/**
 * Stands at the end of scrolled content and is as high as the on-screen keyboard. A browser makes room for its
 * keyboard itself.
 */
export type KeyboardSpace = ComponentType;
