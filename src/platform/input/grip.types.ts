import type { ViewProps } from 'react-native';

/**
 * A surface by which something is picked up: held for a moment, then carried up and down until it is let go. A finger
 * that moves before that scrolls the list underneath.
 */
export type GripProps = ViewProps & {
  enabled: boolean;
  holdMs: number;
  /** A finger has come down on it, or left or picked it up. */
  onTouch: (touched: boolean) => void;
  onPickUp: () => void;
  /** The way of the finger since then, in px. */
  onCarry: (way: number) => void;
  onLetGo: () => void;
};
