import type { LayOutNow, LongListStyles } from './longList.types';

/** Yoga caches the layout of unchanged rows, and Android doesn't draw those outside the screen. */
export const longList: LongListStyles = {
  content: {},
  row: {},
  // Under `display: none` Fabric would create all its views at once when it is shown. `scroll` clips as `hidden`
  // does, but Yoga doesn't measure the content against the height of 0.
  hiddenRow: { height: 0, overflow: 'scroll' },
};

/** Fabric lays out with the commit, and draws on another thread. */
export const layOutNow: LayOutNow = () => {};
