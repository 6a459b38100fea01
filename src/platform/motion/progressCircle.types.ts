import type { SharedValue } from 'react-native-reanimated';

/** An SVG circle stroked clockwise from three o'clock for the share `progress`, which it follows without a render. */
export type ProgressCircleProps = {
  progress: SharedValue<number>;
  cx: number;
  cy: number;
  r: number;
  stroke: string;
  strokeWidth: number;
};
