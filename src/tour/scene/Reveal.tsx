import type { ViewProps } from 'react-native';
import Animated, { useAnimatedStyle, useDerivedValue } from 'react-native-reanimated';
import { lerp, range } from '@/lib/easing';
import { pose } from './pose';
import type { Readable } from './sceneClock';

type Props<Field extends string> = ViewProps & {
  state: Readable<Record<NoInfer<Field>, number>>;
  /** The progress in `state` that brings the view in. */
  by: Field;
  /** Where the view is at progress 0. */
  from?: { x?: number; y?: number; scale?: number };
  leave?: Readable<number>;
  /** Where the view is at the end of the exit, and the exit progress by which it has faded out. */
  to?: { x?: number; y?: number; goneAt?: number };
};

/** A view that fades and slides in by one value of a scene's timeline, and out with the scene's exit. */
export function Reveal<Field extends string>(props: Props<Field>) {
  const { state, by, from = {}, leave, to = {}, style, ...viewProps } = props;
  const { x: fromX = 0, y: fromY = 0, scale: fromScale = 1 } = from;
  const { x: toX = 0, y: toY = 0, goneAt = 1 } = to;

  // A number, unlike the state record, notifies only when it changes: a view at rest isn't restyled every frame.
  const progress = useDerivedValue(() => state.get()[by]);
  const animated = useAnimatedStyle(() => {
    const shown = progress.get();
    const exit = leave ? leave.get() : 0;
    return pose({
      opacity: shown * (1 - range(exit, 0, goneAt)),
      x: fromX * (1 - shown) + toX * exit,
      y: fromY * (1 - shown) + toY * exit,
      scale: lerp(fromScale, 1, shown),
    });
  });

  return <Animated.View {...viewProps} style={[style, animated]} />;
}
