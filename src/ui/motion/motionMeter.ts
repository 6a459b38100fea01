import { useEffect, useState } from 'react';
import { type SharedValue, useAnimatedReaction, useSharedValue } from 'react-native-reanimated';

export const FRAME_MS = 1000 / 60;
/** The logic thread is watched for no longer than this. */
const SAMPLED_MS = 3000;

export type MotionReport = {
  /** When the first frame moved, by the clock; 0 when none did. */
  firstAt: number;
  durationMs: number;
  uiFrames: number;
  uiDropped: number;
  uiWorstMs: number;
  jsWorstMs: number;
};

/** The frames in which the measured values moved, counted on the UI thread. */
type Tally = {
  armed: boolean;
  first: number;
  last: number;
  frames: number;
  dropped: number;
  worst: number;
};

const EMPTY: Tally = { armed: false, first: 0, last: 0, frames: 0, dropped: 0, worst: 0 };

/** The tally after a frame drawn at `now`. */
export function countFrame(tally: Tally, now: number): Tally {
  'worklet';
  const frames = tally.frames + 1;
  if (tally.first === 0) return { ...tally, frames, first: now, last: now };
  const gap = now - tally.last;
  return {
    ...tally,
    frames,
    last: now,
    dropped: tally.dropped + Math.max(0, Math.round(gap / FRAME_MS) - 1),
    worst: Math.max(tally.worst, gap),
  };
}

/** Measures how smoothly values move between `begin` and `end`. */
export function useMotionMeter(progress: readonly SharedValue<number>[]) {
  const tally = useSharedValue(EMPTY);
  const [logicThread] = useState(createFrameSampler);

  useAnimatedReaction(
    () => progress.reduce((sum, value) => sum + value.get(), 0),
    (sum, previous) => {
      const counted = tally.get();
      if (previous === null || sum === previous || !counted.armed) return;
      tally.set(countFrame(counted, Date.now()));
    },
  );

  const [meter] = useState(() => ({
    begin() {
      tally.set({ ...EMPTY, armed: true });
      logicThread.start();
    },
    /** What was measured, or null when nothing was being measured. */
    end(): MotionReport | null {
      const jsWorst = logicThread.stop();
      if (jsWorst === null) return null;
      const { first, last, frames, dropped, worst } = tally.get();
      tally.set(EMPTY);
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
  }));

  useEffect(() => meter.dispose, [meter]);
  return meter;
}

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
    /** The longest gap between two frames, or null when it was not running. */
    stop(): number | null {
      cancelAnimationFrame(request);
      if (!running) return null;
      running = false;
      return worst;
    },
  };
}
