import type { ViewProps } from 'react-native';

/** A keyframe. */
export type Frame = {
  /** The keyframe's offset, from 0 to 1. */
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
  /** The easing between keyframes. */
  curve?: 'linear' | 'in-out' | 'out' | 'settle';
  endless?: boolean;
  /** Change it to replay the same animation. */
  take?: number;
};

/**
 * A keyframe animation that runs off the JS thread and without Reanimated, for the screens shown before that loads.
 * It owns the view's transform and holds its last keyframe. A paused animation resumes where it stopped.
 */
export type MovingViewProps = ViewProps & { motion: Motion | null; paused?: boolean };
