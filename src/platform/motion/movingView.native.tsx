/*
 * Plays a keyframe motion on the native driver. A single value runs linearly from 0 to 1, and look
 * interpolates the animated properties from it, with the easing already sampled into their ranges.
 * One effect rewinds that value for a new motion; the next plays it and, when stopped, notes how
 * far it got. State remembers which properties were once driven, so that they remain in the style
 * afterwards.
 */
import { useEffect, useRef, useState } from 'react';
import { Animated, Easing, StyleSheet } from 'react-native';
import { motionSteps } from './motionSteps';
import type { Motion, MovingViewProps } from './movingView.types';

const CURVES = {
  linear: Easing.linear,
  'in-out': Easing.inOut(Easing.sin),
  out: Easing.out(Easing.cubic),
  settle: Easing.bezier(0.22, 1, 0.36, 1),
};

/**
 * Interpolation needs at least two points; with no part set, each falls back to its resting value.
 */
const AT_REST: Motion = { frames: [{ at: 0 }, { at: 1 }], ms: 0 };

export function MovingView({ motion, paused = false, style, ...view }: MovingViewProps) {
  const [time] = useState(() => new Animated.Value(0));
  const pausedAt = useRef(0);
  // Keyed by value, so that an equal animation doesn't restart on every render.
  const script = JSON.stringify(motion);

  // Declared before the effect that plays, so that a new motion starts from 0; a mere pause leaves
  // the position alone.
  useEffect(() => {
    pausedAt.current = 0;
    time.setValue(0);
  }, [script, time]);

  useEffect(() => {
    const played = JSON.parse(script) as Motion | null;
    if (!played || paused) return;
    play(time, played, pausedAt.current);
    return () => time.stopAnimation((at) => (pausedAt.current = at));
  }, [script, paused, time]);

  // Fabric keeps the last natively driven opacity and transform, and even prefers them to what React renders
  // later. So what a motion has once driven stays driven, at its resting value.
  const [driven, setDriven] = useState({ transform: false, opacity: false });
  const fades = motion?.frames.some(({ opacity }) => opacity !== undefined) ?? false;
  // The flags only ever turn on, so this update during render settles after one pass.
  if ((motion && !driven.transform) || (fades && !driven.opacity)) {
    setDriven({ transform: true, opacity: fades || driven.opacity });
  }
  const resting = StyleSheet.flatten(style)?.opacity ?? 1;

  return (
    <Animated.View
      {...view}
      style={[
        style,
        driven.opacity && !fades && { opacity: hold(time, Number(resting)) },
        driven.transform && look(motion ?? AT_REST, time),
      ]}
    />
  );
}

function hold(time: Animated.Value, value: number) {
  return time.interpolate({ inputRange: [0, 1], outputRange: [value, value] });
}

function play(time: Animated.Value, motion: Motion, from: number) {
  const toEnd = Animated.timing(time, {
    toValue: 1,
    duration: motion.ms * (1 - from),
    easing: Easing.linear,
    useNativeDriver: true,
  });
  // A resumed round has a shortened duration, say 750 of 1000 ms from 0.25, which a loop would
  // repeat. So it finishes once, and then the full loop starts from 0.
  if (motion.endless && from === 0) {
    Animated.loop(toEnd).start();
    return;
  }
  toEnd.start(({ finished }) => {
    // Stopping also ends up here, with finished false, and must not start another round.
    if (!finished || !motion.endless) return;
    time.setValue(0);
    play(time, motion, 0);
  });
}

function look({ frames, curve = 'linear' }: Motion, time: Animated.Value) {
  const { times: inputRange, values } = motionSteps(frames, CURVES[curve]);
  const way = (outputRange: number[]) => time.interpolate({ inputRange, outputRange });
  const turns = values('turn', 0).map((degrees) => `${degrees}deg`);
  return {
    ...(frames.some(({ opacity }) => opacity !== undefined) && {
      opacity: way(values('opacity', 1)),
    }),
    transform: [
      { translateX: way(values('x', 0)) },
      { translateY: way(values('y', 0)) },
      { scale: way(values('scale', 1)) },
      { rotate: time.interpolate({ inputRange, outputRange: turns }) },
    ],
  };
}
