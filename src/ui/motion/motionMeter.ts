import { useEffect, useState } from 'react';
import { type SharedValue, useAnimatedReaction, useSharedValue } from 'react-native-reanimated';
import { countFrame, EMPTY_TALLY } from './motionTally';

/** The longest that the JS thread is sampled. */
const SAMPLED_MS = 3000;

export type MotionReport = {
  /** The timestamp of the first animated frame; 0 if there was none. */
  firstAt: number;
  durationMs: number;
  uiFrames: number;
  uiDropped: number;
  uiWorstMs: number;
  jsWorstMs: number;
};

/** Measures how smoothly values move between `begin` and `end`. */
export function useMotionMeter(progress: readonly SharedValue<number>[]) {
  const tally = useSharedValue(EMPTY_TALLY);

  useAnimatedReaction(
    () => {
      // Not `reduce`: React Compiler would lift its callback out of the worklet.
      let sum = 0;
      for (const value of progress) sum += value.get();
      return sum;
    },
    (sum, previous) => {
      const counted = tally.get();
      if (previous === null || sum === previous || !counted.armed) return;
      tally.set(countFrame(counted, Date.now()));
    },
  );

  const [meter] = useState(() => {
    const logicThread = createFrameSampler();
    return {
      begin() {
        tally.set({ ...EMPTY_TALLY, armed: true });
        logicThread.start();
      },
      /** What was measured, or null when nothing was being measured. */
      end(): MotionReport | null {
        const jsWorst = logicThread.stop();
        if (jsWorst === null) return null;
        const { first, last, frames, dropped, worst } = tally.get();
        tally.set(EMPTY_TALLY);
        return {
          firstAt: first,
          durationMs: Math.round(last - first),
          uiFrames: frames,
          uiDropped: dropped,
          uiWorstMs: Math.round(worst),
          jsWorstMs: Math.round(jsWorst),
        };
      },
      dispose: () => void logicThread.stop(),
    };
  });

  useEffect(() => meter.dispose, [meter]);
  return meter;
}

/** Finds the longest gap between two JS frames. */
function createFrameSampler() {
  let running = false;
  let request = 0;
  let worst = 0;

  return {
    start() {
      cancelAnimationFrame(request);
      running = true;
      worst = 0;
      let startedAt: number | null = null;
      let last = 0;
      const sample = () => {
        const now = performance.now();
        if (startedAt === null) startedAt = now;
        else worst = Math.max(worst, now - last);
        last = now;
        if (now - startedAt < SAMPLED_MS) request = requestAnimationFrame(sample);
      };
      request = requestAnimationFrame(sample);
    },
    /** Null when it was not running. */
    stop(): number | null {
      cancelAnimationFrame(request);
      if (!running) return null;
      running = false;
      return worst;
    },
  };
}
