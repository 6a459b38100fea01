import type { ViewProps } from 'react-native';

/** Takes a view with all it holds away from fingers, keyboard and screen readers, though it may still be drawn. */
export type InertProps = ViewProps;
