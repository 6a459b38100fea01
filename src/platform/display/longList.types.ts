import type { ViewStyle } from 'react-native';

/** Styles that keep a scroll view with hundreds of mounted rows quick. */
export type LongListStyles = {
  /** For the content container. Rows are simply stacked: no `gap`, `flex` or `alignSelf` among them. */
  content: ViewStyle;
  /** For each row, or block of rows. What it draws more than 16 points outside itself may be clipped. */
  row: ViewStyle;
  /** Added to `row`: it stays mounted, but takes no room and shows nothing. Null where rows can't be hidden. */
  hiddenRow: ViewStyle | null;
};

/** Lays out what has just been committed, so that layout and paint don't add up to one long task. */
export type LayOutNow = () => void;
