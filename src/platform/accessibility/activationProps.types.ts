import type { ViewProps } from 'react-native';

/** Lets a screen reader or a keyboard activate a view whose touches a gesture handles. */
export type ActivationProps = (onActivate: () => void) => ViewProps;
