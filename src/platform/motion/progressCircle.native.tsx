/*
 * Reveals the circle through animated props, by shifting a dash as long as its outline.
 */
import { createAnimatedComponent, useAnimatedProps } from 'react-native-reanimated';
import { Circle } from 'react-native-svg';
import type { ProgressCircleProps } from './progressCircle.types';

const ReanimatedCircle = createAnimatedComponent(Circle);

export function ProgressCircle({ progress, ...circle }: ProgressCircleProps) {
  // With r 10 the length is about 62.8; a progress of 0.25 shifts the dash by 47.1 and shows a
  // quarter.
  const length = 2 * Math.PI * circle.r;
  const dash = useAnimatedProps(() => ({ strokeDashoffset: length * (1 - progress.get()) }));
  return (
    <ReanimatedCircle
      {...circle}
      fill="none"
      strokeLinecap="round"
      strokeDasharray={[length, length]}
      animatedProps={dash}
    />
  );
}
