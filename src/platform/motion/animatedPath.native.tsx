/*
 * Copies the shared outline into the path through animated props, so that a change bypasses React;
 * only the fill needs a render.
 */
import { createAnimatedComponent, useAnimatedProps } from 'react-native-reanimated';
import { Path } from 'react-native-svg';
import type { AnimatedPathProps } from './animatedPath.types';

const ReanimatedPath = createAnimatedComponent(Path);

export function AnimatedPath({ d, fill }: AnimatedPathProps) {
  const outline = useAnimatedProps(() => ({ d: d.get() }));
  return <ReanimatedPath animatedProps={outline} fill={fill} />;
}
