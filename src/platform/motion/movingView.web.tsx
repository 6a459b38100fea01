/*
 * Plays a motion through the browser's Web Animations. One layout effect starts an animation for
 * each new script and leaves it in a ref, where the next effect pauses or resumes it. The moving
 * values never pass through a React render.
 */
import { useLayoutEffect, useRef, type ComponentRef } from 'react';
import { View } from 'react-native';
import type { Frame, Motion, MovingViewProps } from './movingView.types';

const CURVES = {
  linear: 'linear',
  'in-out': 'cubic-bezier(0.37, 0, 0.63, 1)',
  out: 'cubic-bezier(0.33, 1, 0.68, 1)',
  settle: 'cubic-bezier(0.22, 1, 0.36, 1)',
};

export function MovingView({ motion, paused = false, ...view }: MovingViewProps) {
  const viewRef = useRef<ComponentRef<typeof View>>(null);
  const animation = useRef<Animation | null>(null);
  // Keyed by value, so that an equal animation doesn't restart on every render.
  const script = JSON.stringify(motion);

  useLayoutEffect(() => {
    const element: unknown = viewRef.current;
    const played = JSON.parse(script) as Motion | null;
    if (!played || !(element instanceof HTMLElement)) return;
    const started = element.animate(
      played.frames.map((frame) => ({
        ...cssFrame(frame),
        easing: CURVES[played.curve ?? 'linear'],
      })),
      { duration: played.ms, iterations: played.endless ? Infinity : 1, fill: 'forwards' },
    );
    animation.current = started;
    // Cancelling also lifts the held last keyframe, so without a motion the view returns to its
    // own style.
    return () => started.cancel();
  }, [script]);

  // A finished animation is left alone, because play() would start it over. The script is a
  // dependency so that a replacement is paused too.
  useLayoutEffect(() => {
    if (paused) animation.current?.pause();
    else if (animation.current?.playState === 'paused') animation.current.play();
  }, [script, paused]);

  return <View {...view} ref={viewRef} />;
}

function cssFrame({ at, opacity, x = 0, y = 0, scale = 1, turn = 0 }: Frame): Keyframe {
  return {
    offset: at,
    transform: `translate(${x}px, ${y}px) scale(${scale}) rotate(${turn}deg)`,
    ...(opacity !== undefined && { opacity }),
  };
}
