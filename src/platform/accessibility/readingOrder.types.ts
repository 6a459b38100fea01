import type { ViewStyle } from 'react-native';

/**
 * Lets keyboard and screen readers go through views in the order in which they are seen, where that isn't the order
 * in the tree: `inReadingOrder` for the view around them, `readingPlace` for each of them.
 */
export type ReadingOrder = {
  inReadingOrder: ViewStyle;
  readingPlace: (place: number) => ViewStyle;
};
