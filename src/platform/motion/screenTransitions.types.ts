/** Whether pushed screens animate in, and so report the end of their transition. */
export type ScreensAnimate = boolean;
