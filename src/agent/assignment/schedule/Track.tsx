/*
 * Draws the progress of a wait as a bar with a knob, and shows a tip for a while after a press.
 * The progress and the measured width are shared values, and the fill, wave and knob derive their
 * positions from these two, so they move together without a React render per frame. A change of
 * start makes the knob flash to mark a new wait. React state is needed only for the tip.
 */
import { useEffect, useRef, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import Animated, {
  interpolateColor,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import { serviceNow } from '@/lib/calendar/serviceClock';
import { useReducedMotionSetting } from '@/ui/motion/reducedMotion';
import { colors, withAlpha } from '@/ui/tokens/colors';
import { tap } from '@/ui/tokens/haptics';
import { disc, absoluteFill } from '@/ui/tokens/shape';
import { countdownTip } from './countdown';
import { useLiveProgress, useWaveLoop } from './liveProgress';
import type { Wait } from './scheduleBounds';
import { TrackTip } from './TrackTip';

const WAVE = 72;
const HEAD = 19;
const HALO = 33;
/**
 * How long the tip stays after the latest press, in milliseconds.
 */
const TIP_LIFE_MS = 5_000;
const OFF_COLOR = '#A7AEC2';
const HIT_SLOP = { top: 12, bottom: 12, left: 6, right: 6 };

type Props = Wait & { moving: boolean; on: boolean; working: boolean };

/** How far the present wait has gone. The texts under it say the same to a screen reader. */
export function Track({ start, end, moving, on, working }: Props) {
  // Stays 0 until the first layout, so the fill, the knob and the wave have no distance to travel
  // before that.
  const width = useSharedValue(0);
  const progress = useLiveProgress(start, end, moving);
  const { wave, waving } = useWaveLoop(moving && on);
  const hit = useNewWaitFlash(start);
  // Holds the time of the press rather than a plain flag: a later press is a new value, so the
  // effect below clears the old timer and the tip gets its full five seconds again.
  const [pressedAt, setPressedAt] = useState<number | null>(null);

  useEffect(() => {
    if (pressedAt === null) return undefined;
    const timer = setTimeout(() => setPressedAt(null), TIP_LIFE_MS);
    return () => clearTimeout(timer);
  }, [pressedAt]);

  // Asks first whether there is a tip to show, so a press without one gives no haptic feedback
  // either.
  function showTip() {
    if (countdownTip({ on, working, end }, serviceNow()) === null) return;
    tap();
    setPressedAt(serviceNow());
  }

  const borders = [on ? colors.brand : OFF_COLOR, colors.ok];
  // The fill is as wide as the bar and is pushed to the left, where the bar clips it. At a width
  // of 200 and a progress of 0.25 it moves by -150, which leaves 50 visible.
  const fill = useAnimatedStyle(() => ({
    transform: [{ translateX: (progress.get() - 1) * width.get() }],
  }));
  // The wave lives inside the shifted fill, which clips it at the knob.
  const sweep = useAnimatedStyle(() => {
    // The offset counts from the fill's own shifted edge. With a width of 200 and 50 filled, it
    // runs from 78 to 200; less the fill's shift of 150 that is -72 to 50 on the track, so the
    // wave enters from beyond the left end and leaves at the knob.
    const filled = progress.get() * width.get();
    return {
      transform: [{ translateX: width.get() - filled - WAVE + wave.get() * (filled + WAVE) }],
    };
  });
  const head = useAnimatedStyle(() => ({
    transform: [{ translateX: progress.get() * width.get() }],
  }));
  const knob = useAnimatedStyle(() => ({
    borderColor: interpolateColor(hit.get(), [0, 1], borders),
  }));
  const halo = useAnimatedStyle(() => ({ opacity: hit.get() }));

  return (
    <Pressable
      aria-hidden
      tabIndex={-1}
      testID="assignment-track"
      hitSlop={HIT_SLOP}
      onPress={showTip}
      onLayout={({ nativeEvent }) => width.set(nativeEvent.layout.width)}
      style={styles.track}
    >
      <View style={styles.bar}>
        <Animated.View style={[styles.fill, on ? styles.on : styles.off, fill]}>
          {waving && <Animated.View style={[styles.wave, sweep]} />}
        </Animated.View>
      </View>
      <Animated.View style={[styles.head, head]}>
        <Animated.View style={[styles.halo, halo]} />
        <Animated.View style={[styles.knob, on && styles.raised, knob]} />
      </Animated.View>
      {pressedAt !== null && (
        <TrackTip on={on} working={working} end={end} progress={progress} width={width} />
      )}
    </Pressable>
  );
}

/** Rises to 1 and falls back when one wait gives way to the next. */
function useNewWaitFlash(start: number | null) {
  const hit = useSharedValue(0);
  // Starts out as the current start, so mounting in the middle of a wait doesn't flash.
  const seen = useRef(start);
  const reducedMotion = useReducedMotionSetting();
  useEffect(() => {
    const previous = seen.current;
    // Stored before the check below, so a change that was skipped, for instance under reduced
    // motion, isn't made up for later. A start that comes from or goes to null isn't a change
    // between two waits and doesn't flash.
    seen.current = start;
    if (previous === null || start === null || previous === start || reducedMotion) return;
    // Rises in 150 ms, holds for 600 and falls in 300, so the flash takes a little over a second.
    hit.set(
      withSequence(
        withTiming(1, { duration: 150 }),
        withDelay(600, withTiming(0, { duration: 300 })),
      ),
    );
  }, [start, reducedMotion, hit]);
  return hit;
}

/**
 * The head is as large as the halo and is pulled back by half its size, 16.5, so its centre lies
 * on the progress point. Its top of -7 centres the 33 high halo on the 19 high track.
 */
const styles = StyleSheet.create({
  track: { height: HEAD, marginVertical: 8, justifyContent: 'center' },
  bar: {
    height: 6,
    borderRadius: 3,
    overflow: 'hidden',
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: colors.line,
    backgroundColor: colors.bg,
  },
  fill: { ...absoluteFill, overflow: 'hidden' },
  on: { backgroundImage: `linear-gradient(to right, #8C9BFF, ${colors.brand})` },
  off: { backgroundImage: `linear-gradient(to right, #D5D9E5, ${OFF_COLOR})` },
  wave: {
    width: WAVE,
    height: '100%',
    backgroundImage: `linear-gradient(to right, ${[0, 0.6, 0].map((alpha) => withAlpha(colors.card, alpha)).join(', ')})`,
  },
  head: {
    ...disc(HALO),
    position: 'absolute',
    top: (HEAD - HALO) / 2,
    left: -HALO / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  halo: { ...disc(HALO), position: 'absolute', backgroundColor: withAlpha(colors.ok, 0.16) },
  knob: { ...disc(HEAD), borderWidth: 2.5, backgroundColor: colors.card },
  raised: { boxShadow: `0 1px 4px ${withAlpha(colors.brand, 0.3)}` },
});
