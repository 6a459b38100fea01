import { WIDGET_DISMISS_TEMPLATE } from '../../../web/bundled/widgetPage';

/** How close to the left edge a swipe back may begin. */
export const DETAIL_EDGE_SWIPE_WIDTH = 32;

/** The way after which a gesture that closes an opened widget picks its direction. */
export const DETAIL_GESTURE_ACTIVATION = 6;

/** Lets an opened widget be closed by gesture where another page frames it. */
export const WIDGET_DISMISS_SCRIPT = WIDGET_DISMISS_TEMPLATE.replace(
  '__DISMISS_GESTURE__',
  JSON.stringify({ edgeWidth: DETAIL_EDGE_SWIPE_WIDTH, activation: DETAIL_GESTURE_ACTIVATION }),
);
