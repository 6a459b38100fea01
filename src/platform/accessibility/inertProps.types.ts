import type { ViewProps } from 'react-native';

/** Hides a view and its children from touch, keyboard and screen readers; it may stay visible. */
export type InertProps = ViewProps;
