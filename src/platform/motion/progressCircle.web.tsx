/*
 * Reveals the circle by writing its dash offset onto the element when the progress changes.
 */
import { useState } from 'react';
import { useAnimatedReaction } from 'react-native-reanimated';
import type { ProgressCircleProps } from './progressCircle.types';

export function ProgressCircle({ progress, ...circle }: ProgressCircleProps) {
  const [element, setElement] = useState<SVGCircleElement | null>(null);
  const length = 2 * Math.PI * circle.r;
  useAnimatedReaction(
    () => progress.get(),
    (share) => element?.setAttribute('stroke-dashoffset', String(length * (1 - share))),
    [element, progress, length],
  );
  // Starts with the dash shifted out of sight, until the reaction writes the real share.
  return (
    <circle
      {...circle}
      ref={setElement}
      fill="none"
      strokeLinecap="round"
      strokeDasharray={length}
      strokeDashoffset={length}
    />
  );
}
