import type { ViewProps } from 'react-native';

/** Makes a view one element that a screen reader, or a browser's arrow keys, step forward and back. */
export type AdjustableProps = (steps: {
  label: string;
  /** The current step in words. */
  value?: string;
  /** Counted from 1. */
  position: number;
  total: number;
  nextLabel: string;
  previousLabel: string;
  onStep: (step: 1 | -1) => void;
}) => ViewProps;
