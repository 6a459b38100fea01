import {
  Easing,
  ReduceMotion,
  useSharedValue,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import type { DismissAxis } from '../motion/dismiss';
import { DETAIL_DISMISS_MS, DETAIL_REDUCED_MOTION_MS } from '../motion/zoomFrames';

const CLOSE_EASING = Easing.bezier(0.22, 0.72, 0.16, 1);
/** Under reduced motion the zoom is shortened, not skipped. */
const SHORT = {
  duration: DETAIL_REDUCED_MOTION_MS,
  easing: Easing.out(Easing.quad),
  reduceMotion: ReduceMotion.Never,
};

/** The values that the zoom's layers follow on the UI thread. */
export function useZoomMotion() {
  return {
    position: useSharedValue(0),
    size: useSharedValue(0),
    /** How far the live page has been revealed. */
    ready: useSharedValue(0),
    /** The last cross-fade of a close, back to the card. */
    handoff: useSharedValue(0),
    dismissAxis: useSharedValue<DismissAxis | null>(null),
    /** The travel along that axis, never below 0. */
    dismissTravel: useSharedValue(0),
  };
}

export type ZoomMotion = ReturnType<typeof useZoomMotion>;

function positionTo(
  end: number,
  spring: { duration: number; dampingRatio: number } | null,
  onEnd: () => void,
) {
  const done = (finished?: boolean) => {
    'worklet';
    if (finished) scheduleOnRN(onEnd);
  };
  return spring
    ? withSpring(end, { ...spring, clamp: { min: 0, max: 1 } }, done)
    : withTiming(end, SHORT, done);
}

export function zoomIn(
  motion: ZoomMotion,
  duration: number,
  reducedMotion: boolean,
  onEnd: () => void,
) {
  motion.size.set(
    withTiming(1, reducedMotion ? SHORT : { duration: 0.62 * duration, easing: Easing.linear }),
  );
  motion.position.set(
    positionTo(1, reducedMotion ? null : { duration, dampingRatio: 0.86 }, onEnd),
  );
}

export function zoomOut(motion: ZoomMotion, reducedMotion: boolean, onEnd: () => void) {
  const duration = reducedMotion ? DETAIL_REDUCED_MOTION_MS : DETAIL_DISMISS_MS;
  const easing = reducedMotion ? SHORT.easing : CLOSE_EASING;
  motion.size.set(withTiming(0, { ...SHORT, duration: 0.72 * duration, easing }));
  motion.dismissTravel.set(
    withTiming(0, { ...SHORT, duration: 0.82 * duration, easing: CLOSE_EASING }),
  );
  motion.position.set(
    positionTo(0, reducedMotion ? null : { duration, dampingRatio: 0.78 }, onEnd),
  );
}
