import { useLayoutEffect, useRef, type ComponentRef } from 'react';
import { View, type ViewStyle } from 'react-native';
import { followInputs } from './frameUpdates';
import type { Pose, PosedViewProps } from './posedView.types';

/** For a view that moves alone: without a compositor layer, the page under it is repainted on every frame. */
export const ownLayer = { willChange: 'transform, opacity' } as ViewStyle;

/** Writes straight to the element: an animated style for each of a hundred views takes most of a frame in a browser. */
export function PosedView({ pose, inputs, ...props }: PosedViewProps) {
  const view = useRef<ComponentRef<typeof View>>(null);

  useLayoutEffect(() => {
    const element: unknown = view.current;
    if (!(element instanceof HTMLElement)) return undefined;
    const write = poseWriter(element);
    return followInputs(inputs, () => write(pose()));
  }, [pose, inputs]);

  return <View {...props} ref={view} />;
}

function poseWriter({ style }: HTMLElement) {
  let shownOpacity: number | undefined;
  return ({ opacity, transform }: Pose) => {
    if (opacity !== shownOpacity) style.opacity = opacity.toFixed(3);
    shownOpacity = opacity;
    if (!transform) return;
    const [{ translateX }, { translateY }, { scale }] = transform;
    style.transform = `matrix(${scale},0,0,${scale},${translateX},${translateY})`;
  };
}
