import { useEffect, useState } from 'react';
import {
  cancelAnimation,
  Easing,
  useSharedValue,
  withDelay,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import { serviceNow } from '@/lib/calendar/serviceClock';
import { useReducedMotionSetting } from '@/ui/motion/reducedMotion';
import { useSceneActive } from '@/ui/motion/sceneActivity';
import { useForegroundPoll } from '@/ui/timing/foregroundPoll';
import { shownProgress } from './scheduleBounds';

export const TICK_MS = 3_000;

/** The present moment, refreshed while `ticking` and the screen is in view. */
export function useClock(periodMs: number, ticking = true): number {
  const [now, setNow] = useState(() => serviceNow());
  useForegroundPoll(() => setNow(serviceNow()), {
    enabled: useSceneActive() && ticking,
    intervalMs: periodMs,
  });
  return now;
}

/** Follows `shownProgress` without renders: each tick aims at where the value belongs when the tick ends. */
export function useLiveProgress(start: number | null, end: number | null, live: boolean) {
  const [first] = useState(() => shownProgress(start, end, serviceNow()));
  const progress = useSharedValue(first);
  const reducedMotion = useReducedMotionSetting();
  const moving = useSceneActive() && live;

  useEffect(() => {
    const ahead = (ms: number) => shownProgress(start, end, serviceNow() + ms);
    progress.set(ahead(0));
    if (!moving) return undefined;
    const aim = () =>
      progress.set(
        reducedMotion
          ? ahead(0)
          : withTiming(ahead(TICK_MS), { duration: TICK_MS, easing: Easing.linear }),
      );
    aim();
    const timer = setInterval(aim, TICK_MS);
    return () => {
      clearInterval(timer);
      cancelAnimation(progress);
    };
  }, [start, end, moving, reducedMotion, progress]);

  return progress;
}

/** A value that runs from 0 to 1 over and over while `on`, unless the screen is hidden or motion is reduced. */
export function useLoop(on: boolean, animation: () => number) {
  const value = useSharedValue(0);
  const reducedMotion = useReducedMotionSetting();
  const looping = useSceneActive() && on && !reducedMotion;

  useEffect(() => {
    if (!looping) return undefined;
    value.set(withRepeat(animation(), -1));
    return () => {
      cancelAnimation(value);
      value.set(0);
    };
  }, [looping, animation, value]);

  return { value, looping };
}

const sweep = () =>
  withDelay(500, withTiming(1, { duration: 1_400, easing: Easing.inOut(Easing.quad) }));

export function useWaveLoop(on: boolean) {
  const { value, looping } = useLoop(on, sweep);
  return { wave: value, waving: looping };
}
