import { WIDGET_DISMISS_TEMPLATE } from '@/web/bundled/widgetPage';

/** How close to the left edge a swipe back may begin. */
export const DETAIL_EDGE_SWIPE_WIDTH = 32;

/** The distance after which a dismiss gesture locks its axis. */
export const DETAIL_GESTURE_ACTIVATION = 6;

/** Enables the dismiss gesture when the widget is embedded in an iframe. */
export const WIDGET_DISMISS_SCRIPT = WIDGET_DISMISS_TEMPLATE.replace(
  '__DISMISS_GESTURE__',
  JSON.stringify({ edgeWidth: DETAIL_EDGE_SWIPE_WIDTH, activation: DETAIL_GESTURE_ACTIVATION }),
);
