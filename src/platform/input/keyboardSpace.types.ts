import type { ComponentType } from 'react';

/** A spacer at the end of scrolled content, as tall as the keyboard. Browsers make room themselves. */
export type KeyboardSpace = ComponentType;
