import type { ReadingOrder } from './readingOrder.types';

// Android's screen reader goes by where things stand on the screen.
export const { inReadingOrder, readingPlace }: ReadingOrder = {
  inReadingOrder: {},
  readingPlace: () => ({}),
};
