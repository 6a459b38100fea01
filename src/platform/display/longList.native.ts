import type { LongListStyles } from './longList.types';

/** Yoga caches the layout of unchanged rows, and Android doesn't draw those outside the screen. */
export const longList: LongListStyles = { content: {}, row: {} };
