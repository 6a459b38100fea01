import type { ViewStyle } from 'react-native';

/** Cuts off what lies outside a view, without letting anything scroll to it. */
export type Clipped = Pick<ViewStyle, 'overflow'>;
