import type { ViewProps } from 'react-native';

/**
 * A drag handle: long-press to pick up, then drag vertically. Moving before the long press scrolls the list instead.
 */
export type GripProps = ViewProps & {
  enabled: boolean;
  holdMs: number;
  /** Called on touch down, and again on release or pick-up. */
  onTouch: (touched: boolean) => void;
  onPickUp: () => void;
  /** The distance dragged since pick-up, in px. */
  onDrag: (distance: number) => void;
  onRelease: () => void;
};
