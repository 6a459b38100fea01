import type { ViewStyle } from 'react-native';
import type { ReadingOrder } from './readingOrder.types';

export const { inReadingOrder, readingPlace }: ReadingOrder = {
  inReadingOrder: { readingFlow: 'source-order' } as ViewStyle,
  readingPlace: (place) => ({ readingOrder: String(place) }) as ViewStyle,
};
