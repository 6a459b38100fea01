/*
 * Measures one scroll gesture at a time, from the start of a drag to the end of its fling, and
 * reports it as a tracking event. `begin` opens the gesture and keeps a shared value moving for
 * the meter; `end` closes it and reads the result. Requests for older rows that come in between
 * are counted on the open gesture.
 */
import { useEffect, useRef } from 'react';
import { cancelAnimation, Easing, useSharedValue, withTiming } from 'react-native-reanimated';
import { track } from '@/analytics/analytics';
import { SCREENS_ANIMATE } from '@/platform/motion/screenTransitions';
import { useMotionMeter } from '@/ui/motion/motionMeter';
import { motionProps } from '../../answer/motionProps';

const SCROLL_MEASURE_MIN_MS = 300;
const SCROLL_MEASURE_END_MS = 120;
const SCROLL_MEASURE_DRIVE_MS = 60_000;

/** Reports how smoothly each drag, with its fling, ran on a phone. */
export function useScrollMeasure() {
  const progress = useSharedValue(0);
  const meter = useMotionMeter([progress]);
  const gesture = useRef<{ older: number } | null>(null);
  const ending = useRef<ReturnType<typeof setTimeout>>(undefined);
  const keepMeasuring = () => clearTimeout(ending.current);
  useEffect(() => () => clearTimeout(ending.current), []);

  function begin() {
    keepMeasuring();
    // A drag that begins while a gesture is still open, such as one that catches a fling,
    // continues that gesture.
    if (gesture.current || !SCREENS_ANIMATE) return;
    gesture.current = { older: 0 };
    meter.begin();
    // The meter counts frames only while a value moves.
    progress.set(0);
    progress.set(withTiming(1, { duration: SCROLL_MEASURE_DRIVE_MS, easing: Easing.linear }));
  }

  function end(rows: number) {
    keepMeasuring();
    // The timer and the momentum event can both lead here; whichever comes second finds no gesture
    // and reports nothing.
    if (!gesture.current) return;
    const { older } = gesture.current;
    gesture.current = null;
    cancelAnimation(progress);
    const measured = meter.end();
    if (!measured || measured.durationMs < SCROLL_MEASURE_MIN_MS) return;
    track('feed_scroll_measured', { surface: 'agent_feed', ...motionProps(measured), rows, older });
  }

  return {
    countRequest() {
      if (gesture.current) gesture.current.older += 1;
    },
    handlers: (rows: number) => ({
      onScrollBeginDrag: begin,
      onScrollEndDrag() {
        // A fling's begin event cancels this timer. Without a fling, the gesture ends 120 ms after
        // the finger lifts.
        ending.current = setTimeout(end, SCROLL_MEASURE_END_MS, rows);
      },
      onMomentumScrollBegin: keepMeasuring,
      onMomentumScrollEnd: () => end(rows),
    }),
  };
}
