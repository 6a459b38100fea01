import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import {
  cancelAnimation,
  Easing,
  ReduceMotion,
  useAnimatedReaction,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useStableCallback } from '@/lib/async/stableCallback';
import { useReducedMotionSetting } from '@/ui/motion/reducedMotion';

/** A shared or derived value that its receiver only reads. */
export type Readable<T> = { get(): T };

export type SceneProps = {
  /** Shows the frame at this time instead of running a clock. */
  debugTimeMs?: number;
  onContinue: () => void;
};

/** Reanimated reads the reduced-motion setting once at start; the scenes follow it live, so they opt out. */
export const reduceMotion = ReduceMotion.Never;

export const EXIT_EASING = Easing.bezierFn(0.2, 0.86, 0.22, 1);

/** A scene's time in ms: it runs to `durationMs` and holds, or stays at `stillMs` under reduced motion. */
export function useSceneClock(durationMs: number, debugTimeMs?: number, stillMs = durationMs) {
  const reduced = useReducedMotionSetting();
  const fixedMs = debugTimeMs ?? (reduced ? stillMs : undefined);
  const time = useSharedValue(fixedMs ?? 0);

  useLayoutEffect(() => {
    time.set(fixedMs ?? 0);
    if (fixedMs !== undefined) return;
    time.set(withTiming(durationMs, { duration: durationMs, easing: Easing.linear, reduceMotion }));
    return () => cancelAnimation(time);
  }, [time, fixedMs, durationMs]);

  return time;
}

type ExitOptions = {
  durationMs: number;
  /** From the press to `onHandoff`; what is left of the exit by then is cut off. */
  handoffDelayMs: number;
  /** Hands over on the press, without an exit. */
  immediate: boolean;
  /** The exit's progress under a given time. */
  scripted: number | undefined;
  onHandoff: () => void;
};

/** A scene's exit progress, 0 to 1, and the press that starts it. Only the first press counts. */
export function useSceneExit(options: ExitOptions) {
  const { durationMs, handoffDelayMs, immediate, scripted } = options;
  const onHandoff = useStableCallback(options.onHandoff);
  const leave = useSharedValue(scripted ?? 0);
  const pressed = useRef(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  useLayoutEffect(() => {
    if (scripted !== undefined) leave.set(scripted);
  }, [leave, scripted]);

  useEffect(() => () => clearTimeout(timer.current), []);

  function startExit() {
    if (pressed.current) return;
    pressed.current = true;
    if (immediate) return onHandoff();
    leave.set(withTiming(1, { duration: durationMs, easing: EXIT_EASING, reduceMotion }));
    timer.current = setTimeout(onHandoff, handoffDelayMs);
  }

  return { leave, startExit };
}

/** Mirrors an animated value into React state. For values that change in steps: each change is a render. */
export function useMirroredValue<T extends string | number | boolean>(source: Readable<T>): T {
  const [value, setValue] = useState(() => source.get());
  useAnimatedReaction(
    () => source.get(),
    (current, previous) => {
      if (current !== previous) scheduleOnRN(setValue, current);
    },
  );
  return value;
}
