/*
 * Draws a row of chips that drifts without end, by moving two identical sets side by side and
 * wrapping after one set. A single shared value, shift, holds the position; the drift, the drag
 * and the release all write to it, and the animated style turns it into an offset. Each writer
 * therefore has to stop or replace the one before it. The drift waits until the width of a set has
 * been measured, and rests while the scene is inactive or reduced motion is on.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withDecay,
  withRepeat,
  withTiming,
  type SharedValue,
} from 'react-native-reanimated';
import { scheduleOnRN, scheduleOnUI } from 'react-native-worklets';
import { dropClickAfterDrag } from '@/platform/input/clickAfterDrag';
import { TapTarget } from '@/ui/controls/TapTarget';
import { useReducedMotionSetting } from '@/ui/motion/reducedMotion';
import { useSceneActive } from '@/ui/motion/sceneActivity';
import { AppText } from '@/ui/text/AppText';
import { colors, withAlpha } from '@/ui/tokens/colors';
import { snapToPixel } from '@/ui/tokens/pixelGrid';

export const CHIP_HEIGHT = 36;
export const CHIP_GAP = 8;
/** The row moves by one set of chips in this time. */
const LOOP_MS = 38_000;
const FADE = [colors.bg, withAlpha(colors.bg, 0)] as const;
const [LEFT, RIGHT] = [
  { x: 0, y: 0 },
  { x: 1, y: 0 },
];

type Props = { items: readonly string[]; reverse?: boolean; onPick: (text: string) => void };

/**
 * Wraps any shift into the range from 0 up to but not including 1. The remainder keeps the sign of
 * its input, hence the added 1: -0.25 gives 0.75, and 2.25 gives 0.25.
 */
function progressOf(shift: number): number {
  'worklet';
  return ((shift % 1) + 1) % 1;
}

/**
 * Starts the drift from wherever the row stands. Each round goes from the wrapped position to
 * exactly one set further and then jumps back; both ends wrap to the same progress, so the jump
 * cannot be seen. Linear easing keeps the speed even across it.
 */
function run(shift: SharedValue<number>) {
  'worklet';
  const from = progressOf(shift.get());
  shift.set(from);
  shift.set(withRepeat(withTiming(from + 1, { duration: LOOP_MS, easing: Easing.linear }), -1));
}

/** An endless row of chips that drifts by itself and can be dragged. */
export function Marquee({ items, reverse = false, onPick }: Props) {
  const [setWidth, measureSet] = useState(0);
  const reducedMotion = useReducedMotionSetting();
  const autoplay = useSceneActive() && !reducedMotion && setWidth > 0;
  /** Counted in sets. */
  const shift = useSharedValue(0);
  const dragStart = useSharedValue(0);
  // Converts finger movement to sets, signed so that the chips follow the finger. With a set 400
  // wide, dragging 100 to the right changes shift by -0.25, or by 0.25 in reverse, and both move
  // the row 100 to the right. Before measuring it is 0, which avoids dividing by zero.
  const setsPerPoint = setWidth > 0 ? (reverse ? 1 : -1) / setWidth : 0;

  // A new width does not restart the drift, because shift counts sets, not points. Cancelling
  // leaves shift where it is, so the drift later resumes from the same place.
  useEffect(() => {
    if (!autoplay) return undefined;
    scheduleOnUI(run, shift);
    return () => cancelAnimation(shift);
  }, [autoplay, shift]);

  // Takes over after 8 points sideways and gives up after 12 points up or down, which leaves
  // vertical scrolling to the page.
  const pan = Gesture.Pan()
    .activeOffsetX([-8, 8])
    .failOffsetY([-12, 12])
    .onStart(() => {
      // Gesture callbacks run on the UI thread, so this plain function has to be scheduled on the
      // JavaScript one.
      scheduleOnRN(dropClickAfterDrag);
      cancelAnimation(shift);
      dragStart.set(progressOf(shift.get()));
    })
    .onUpdate(({ translationX }) => shift.set(dragStart.get() + translationX * setsPerPoint))
    .onEnd(({ velocityX }) => {
      // The velocity is scaled like the drag, from points to sets per second.
      shift.set(
        withDecay({ velocity: velocityX * setsPerPoint, deceleration: 0.996 }, (finished) => {
          // A new drag or a cleanup cancels the decay and reports finished as false; restarting
          // then would fight with the drag or outlive the effect.
          if (finished && autoplay) run(shift);
        }),
      );
    });

  const track = useAnimatedStyle(() => {
    const progress = progressOf(shift.get());
    // Forward the offset runs from 0 down to -setWidth, in reverse from -setWidth up to 0. It
    // never leaves that span, so two sets are enough as long as one is at least as wide as the
    // row.
    const translateX = snapToPixel((reverse ? progress - 1 : -progress) * setWidth);
    return { transform: [{ translateX }] };
  });

  // The copy can be tapped like the original but is left out of the tab order, and its parent is
  // hidden from screen readers, so each chip is met once. Texts serve as keys and must differ.
  const chips = (isCopy: boolean) =>
    items.map((text) => (
      <TapTarget
        key={text}
        tabIndex={isCopy ? -1 : 0}
        onPress={() => onPick(text)}
        style={styles.chip}
      >
        <AppText numberOfLines={1} style={styles.label}>
          {text}
        </AppText>
      </TapTarget>
    ));

  return (
    <GestureDetector gesture={pan} touchAction="pan-y">
      <View style={styles.row}>
        <Animated.View style={[styles.track, track]}>
          <View style={styles.set} onLayout={(event) => measureSet(event.nativeEvent.layout.width)}>
            {chips(false)}
          </View>
          <View aria-hidden style={styles.set}>
            {chips(true)}
          </View>
        </Animated.View>
        <LinearGradient colors={FADE} start={LEFT} end={RIGHT} style={[styles.fade, { left: 0 }]} />
        <LinearGradient
          colors={FADE}
          start={RIGHT}
          end={LEFT}
          style={[styles.fade, { right: 0 }]}
        />
      </View>
    </GestureDetector>
  );
}

/**
 * The right padding of a set equals the gap between chips, so the measured width includes the
 * space before the next set and the spacing stays even across the seam.
 */
const styles = StyleSheet.create({
  row: { height: CHIP_HEIGHT, overflow: 'hidden' },
  // Wider than any two sets, so that the chips keep their own width.
  track: { width: 6000, flexDirection: 'row' },
  set: { flexDirection: 'row', gap: CHIP_GAP, paddingRight: CHIP_GAP },
  chip: {
    height: CHIP_HEIGHT,
    justifyContent: 'center',
    paddingHorizontal: 14,
    borderRadius: CHIP_HEIGHT / 2,
    borderWidth: 1,
    borderColor: colors.line,
    backgroundColor: colors.card,
  },
  label: { fontSize: 14.5 },
  fade: { position: 'absolute', top: 0, bottom: 0, width: '8%', pointerEvents: 'none' },
});
