import type { Span } from '@/conversation/scroll/answerInViewport';

export type RowSpans = ReturnType<typeof createRowSpans>;

/** Where each row stands, summed from heights: a browser reports no layout for a row that only moved. */
export function createRowSpans() {
  const heights: number[] = [];
  return {
    setHeight(index: number, height: number) {
      heights[index] = height;
    },
    /** Rows that are no longer mounted take no room. */
    forgetBefore(index: number) {
      heights.fill(0, 0, index);
    },
    spanOf: (index: number): Span => ({
      y: heights.slice(0, Math.max(0, index)).reduce((sum, height) => sum + height, 0),
      height: heights[index] ?? 0,
    }),
  };
}
