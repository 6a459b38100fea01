import type { ComponentRef } from 'react';
import type { View } from 'react-native';

/** Moves the screen reader's focus, and in a browser the keyboard's, to a mounted view. */
export type FocusForScreenReader = (view: ComponentRef<typeof View> | null) => void;
