export type Pose = { opacity?: number; x?: number; y?: number; scale?: number };

/** The style of a layer that is faded, moved and then scaled about its centre. */
export function pose({ opacity = 1, x = 0, y = 0, scale = 1 }: Pose) {
  'worklet';
  return { opacity, transform: [{ translateX: x }, { translateY: y }, { scale }] };
}
