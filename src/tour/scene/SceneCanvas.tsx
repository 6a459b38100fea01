/*
 * Draws a scene's children at the canvas's own size and clips them at the caption's top. One
 * animated style carries both the fit to the window and the exit; without `leave` the exit stays
 * at 0.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { range } from '@/lib/easing';
import { pose } from './pose';
import type { Readable } from './sceneClock';
import type { CanvasLayout, CanvasSize } from './sceneLayout';

type Props = {
  size: CanvasSize;
  layout: CanvasLayout;
  leave?: Readable<number>;
  children: ReactNode;
};

/** A fixed canvas, scaled to fit above the caption. It is a picture: the caption speaks for it. */
export function SceneCanvas({ size, layout, leave, children }: Props) {
  const { canvasLeft: left, canvasTop: top, copyTop, sceneScale } = layout;
  const animated = useAnimatedStyle(() => {
    const exit = leave ? leave.get() : 0;
    // The first 0.18 of the exit takes only 0.06 of the opacity, the rest takes 0.94. `pose` moves
    // before it scales, so `y` needs `sceneScale` itself.
    return pose({
      opacity: 1 - 0.06 * range(exit, 0, 0.18) - 0.94 * range(exit, 0.18, 1),
      y: 16 * sceneScale * exit,
      scale: sceneScale,
    });
  });
  return (
    <View aria-hidden style={[styles.stage, { height: copyTop }]}>
      <Animated.View style={[styles.canvas, size, { left, top }, animated]}>
        {children}
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  stage: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    overflow: 'hidden',
    pointerEvents: 'none',
  },
  canvas: { position: 'absolute' },
});
