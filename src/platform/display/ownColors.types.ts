import type { ViewStyle } from 'react-native';

/** Keeps a view's own colours under a browser's contrast theme, which would make light text on a dark picture white on white. */
export type OwnColors = ViewStyle;
