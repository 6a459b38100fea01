/*
 * Writes each new outline onto the path element itself.
 */
import { useState } from 'react';
import { useAnimatedReaction } from 'react-native-reanimated';
import type { AnimatedPathProps } from './animatedPath.types';

export function AnimatedPath({ d, fill }: AnimatedPathProps) {
  // State, not a ref: the reaction has to start again once the element exists.
  const [path, setPath] = useState<SVGPathElement | null>(null);
  useAnimatedReaction(
    () => d.get(),
    (outline) => path?.setAttribute('d', outline),
    [path, d],
  );
  return <path ref={setPath} fill={fill} />;
}
