import type { ViewStyle } from 'react-native';

/**
 * Makes keyboard and screen reader order follow the visual order where the tree order differs: `inReadingOrder` for
 * the container, `readingIndex` for each child.
 */
export type ReadingOrder = {
  inReadingOrder: ViewStyle;
  readingIndex: (place: number) => ViewStyle;
};
