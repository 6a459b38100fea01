import { useEffect } from 'react';
import {
  cancelAnimation,
  Easing,
  ReduceMotion,
  useSharedValue,
  withTiming,
  type SharedValue,
} from 'react-native-reanimated';
import { scheduleOnRN, scheduleOnUI } from 'react-native-worklets';
import { useStableCallback } from '@/lib/async/stableCallback';

export type SlideTimer = {
  /** The elapsed share of `timedSlide`. */
  progress: SharedValue<number>;
  timedSlide: SharedValue<number>;
};

type Inputs = {
  slide: number;
  /** A new value starts the slide over. */
  restarts: number;
  running: boolean;
  duration: number;
  onEnd: (slide: number) => void;
};

/** Times the shown slide. A pause or a new duration keeps its elapsed share. */
export function useSlideTimer({ slide, restarts, running, duration, onEnd }: Inputs): SlideTimer {
  const progress = useSharedValue(0);
  const timedSlide = useSharedValue(slide);
  const timedRestarts = useSharedValue(restarts);
  const end = useStableCallback(onEnd);

  useEffect(() => {
    // On the UI thread as one step: read from here, `progress` would not have been reset yet.
    scheduleOnUI(() => {
      'worklet';
      cancelAnimation(progress);
      if (timedSlide.get() !== slide || timedRestarts.get() !== restarts) progress.set(0);
      timedSlide.set(slide);
      timedRestarts.set(restarts);
      if (!running) return;
      const timing = {
        duration: duration * (1 - progress.get()),
        easing: Easing.linear,
        // Under reduced motion every slide would end at once.
        reduceMotion: ReduceMotion.Never,
      };
      progress.set(
        withTiming(1, timing, (finished) => {
          if (finished) scheduleOnRN(end, slide);
        }),
      );
    });
    // Not left to the next run: in a browser that waits for a frame, and the slide could end first.
    return () => cancelAnimation(progress);
  }, [slide, restarts, running, duration, end, progress, timedSlide, timedRestarts]);

  return { progress, timedSlide };
}
