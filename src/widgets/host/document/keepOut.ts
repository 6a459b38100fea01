import { KEEP_OUT_TEMPLATE } from '@/web/bundled/widgetPage';

/** The place of the close button over an opened widget, below the top inset, from the right edge. */
export const KEEP_OUT_MOBILE = { width: 64, top: 4, height: 52 };

/** The place of the buttons over an opened widget in a desktop window. */
export const KEEP_OUT_DESKTOP = { width: 282, top: 8, height: 56 };

export const WIDGET_KEEP_OUT_SCRIPT = KEEP_OUT_TEMPLATE.replace(
  '__KEEP_OUT_SIZES__',
  JSON.stringify({ mobile: KEEP_OUT_MOBILE, desktop: KEEP_OUT_DESKTOP }),
);
