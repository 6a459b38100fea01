/*
 * Relies on CSS reading flow: the container follows the `readingOrder` that each child gets from
 * its place.
 */
import type { ViewStyle } from 'react-native';
import type { ReadingOrder } from './readingOrder.types';

export const { inReadingOrder, readingIndex }: ReadingOrder = {
  inReadingOrder: { readingFlow: 'source-order' } as ViewStyle,
  readingIndex: (place) => ({ readingOrder: String(place) }) as ViewStyle,
};
