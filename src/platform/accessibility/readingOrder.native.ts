import type { ReadingOrder } from './readingOrder.types';

// TalkBack already orders by screen position.
export const { inReadingOrder, readingIndex }: ReadingOrder = {
  inReadingOrder: {},
  readingIndex: () => ({}),
};
