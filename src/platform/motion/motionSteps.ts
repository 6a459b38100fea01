import type { Frame } from './movingView.types';

/** Linear segments between two keyframes. */
const STEPS = 24;

export type MotionSteps = {
  times: number[];
  /** One property's values at those times; `rest` where a keyframe omits it. */
  values(part: Exclude<keyof Frame, 'at'>, rest: number): number[];
};

/** Samples keyframes and their easing into linear segments, which is all that the native driver interpolates. */
export function motionSteps(
  frames: readonly Frame[],
  ease: (share: number) => number,
): MotionSteps {
  const steps = frames.flatMap((to, index) => {
    const from = frames[index - 1];
    if (!from) return [{ at: to.at, from: to, to, done: 1 }];
    return Array.from({ length: STEPS }, (_, step) => {
      const share = (step + 1) / STEPS;
      return { at: from.at + (to.at - from.at) * share, from, to, done: ease(share) };
    });
  });
  return {
    times: steps.map(({ at }) => at),
    values: (part, rest) =>
      steps.map(({ from, to, done }) => {
        const start = from[part] ?? rest;
        return start + ((to[part] ?? rest) - start) * done;
      }),
  };
}
