/*
 * Owns the three shared values that drive the orbit scene and decides how they move. The effect
 * first sets them to a starting pose, then either leaves them there, for reduced motion or a given
 * time, or starts the animations one frame later.
 */
import { useLayoutEffect } from 'react';
import {
  cancelAnimation,
  Easing,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import { clamp01 } from '@/lib/easing';
import { useReducedMotionSetting } from '@/ui/motion/reducedMotion';
import { reduceMotion } from '../scene/sceneClock';

export const ORBIT_INTRO_DURATION_MS = 5300;
const ORBIT_LOOP_DURATION_MS = 84_000;
const ORBIT_HEARTBEAT_DURATION_MS = 2800;

const INTRO_EASING = Easing.bezierFn(0.16, 1, 0.3, 1);

/** The entrance, the orbit loop and the heartbeat, each 0 to 1. They stay at 0 until the scene is `ready`. */
export function useOrbitClocks(ready: boolean, debugTimeMs: number | undefined) {
  const reduced = useReducedMotionSetting();
  const intro = useSharedValue(0);
  const orbitClock = useSharedValue(0);
  const heartbeat = useSharedValue(0);

  useLayoutEffect(() => {
    if (!ready) return;
    const time = Math.max(0, debugTimeMs ?? 0);
    // A given time outranks reduced motion, so the intro is still shown at that time.
    const reducedMotion = reduced && debugTimeMs === undefined;
    intro.set(reducedMotion ? 1 : clamp01(time / ORBIT_INTRO_DURATION_MS));
    // Time past one loop wraps: 90,000 ms is 6000 into the second, about 0.071.
    orbitClock.set((time / ORBIT_LOOP_DURATION_MS) % 1);
    heartbeat.set((time / ORBIT_HEARTBEAT_DURATION_MS) % 1);
    if (reducedMotion || debugTimeMs !== undefined) return;

    // A frame later, so that the work of mounting doesn't eat the fastest part of the entrance.
    const frame = requestAnimationFrame(() => {
      const duration = ORBIT_INTRO_DURATION_MS;
      intro.set(withTiming(1, { duration, easing: INTRO_EASING, reduceMotion }));
      orbitClock.set(endlessLoop(ORBIT_LOOP_DURATION_MS));
      heartbeat.set(endlessLoop(ORBIT_HEARTBEAT_DURATION_MS));
    });
    // Stops the frame if it hasn't run and the animations if it has, so a new run of the effect
    // starts from still clocks.
    return () => {
      cancelAnimationFrame(frame);
      for (const clock of [intro, orbitClock, heartbeat]) cancelAnimation(clock);
    };
  }, [ready, debugTimeMs, reduced, intro, orbitClock, heartbeat]);

  return { intro, orbitClock, heartbeat };
}

function endlessLoop(duration: number) {
  const pass = withTiming(1, { duration, easing: Easing.linear, reduceMotion });
  // Repeats without end and without reversing, so each pass jumps from 1 back to its starting
  // value. That must be 0, as set above, for the loop to be whole.
  return withRepeat(pass, -1, false, undefined, reduceMotion);
}
