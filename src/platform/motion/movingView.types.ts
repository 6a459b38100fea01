import type { ViewProps } from 'react-native';

/** How a view looks at one moment. */
export type Frame = {
  /** The share of the motion's time, from 0 to 1. */
  at: number;
  opacity?: number;
  x?: number;
  y?: number;
  scale?: number;
  /** Clockwise, in degrees. */
  turn?: number;
};

export type Motion = {
  frames: readonly Frame[];
  ms: number;
  /** How it goes from each frame to the next. */
  curve?: 'linear' | 'in-out' | 'out' | 'settle';
  endless?: boolean;
  /** Another number plays the same motion again. */
  take?: number;
};

/**
 * A view that moves by itself, whatever the client is busy with, and without the motion engine: the first
 * screens move before that is loaded. Its transform belongs to the motion, and its last frame stays. A paused
 * motion stands where it is and goes on from there.
 */
export type MovingViewProps = ViewProps & { motion: Motion | null; paused?: boolean };
