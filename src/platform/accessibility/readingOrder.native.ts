import type { ReadingOrder } from './readingOrder.types';

// TalkBack already orders by screen position.
export const { inReadingOrder, readingPlace }: ReadingOrder = {
  inReadingOrder: {},
  readingPlace: () => ({}),
};
