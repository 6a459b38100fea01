import type { ViewProps } from 'react-native';
import type { FrameInput } from './frameUpdates';

/** A view's look in one frame. Without a transform it stays where it was. */
export type Pose = {
  opacity: number;
  transform?: [{ translateX: number }, { translateY: number }, { scale: number }];
};

/** One of many small views that all move on every frame. */
export type PosedViewProps = ViewProps & {
  /** A worklet. */
  pose: () => Pose;
  /** The shared values that `pose` reads. */
  inputs: readonly FrameInput[];
};
