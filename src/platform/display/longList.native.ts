import type { LayOutNow, LongListStyles } from './longList.types';

/** Yoga caches the layout of unchanged rows, and Android doesn't draw those outside the screen. */
export const longList: LongListStyles = {
  content: {},
  row: {},
  // Under `display: none` Fabric creates no views. With a height of 0, `maintainVisibleContentPosition` would anchor
  // to the row when a fling overshoots the top, and the list would jump once it is shown.
  hiddenRow: null,
};

/** Fabric lays out with the commit, and draws on another thread. */
export const layOutNow: LayOutNow = () => {};
