/*
 * Shows a short hint in a bubble and fades it out again. `useHoldHint` owns the shared value that
 * runs from 0 (hidden) to 1 (shown), and `VoiceHoldHint` turns it into opacity and a small rise,
 * so the caller has to pass the hook's `shown` to the component.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  ReduceMotion,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withSequence,
  withTiming,
  type SharedValue,
} from 'react-native-reanimated';
import { useReducedMotionSetting } from '@/ui/motion/reducedMotion';
import { AppText } from '@/ui/text/AppText';

const HOLD_HINT_MS = 3000;

export function useHoldHint() {
  const shown = useSharedValue(0);
  const isUp = useRef(false);

  // One call runs the whole course: 160 ms in, 3000 ms in view, 220 ms out. A second call starts
  // it over.
  function show() {
    isUp.current = true;
    // Under reduced motion Reanimated would skip the delay, and the hint would never be seen.
    shown.set(
      withSequence(
        ReduceMotion.Never,
        withTiming(1, { duration: 160 }),
        withDelay(HOLD_HINT_MS, withTiming(0, { duration: 220 }), ReduceMotion.Never),
      ),
    );
  }

  // The new animation replaces the running sequence, so the hint leaves early. Without an earlier
  // `show` nothing happens.
  function hide() {
    if (!isUp.current) return;
    isUp.current = false;
    shown.set(withTiming(0, { duration: 120 }));
  }

  return { shown, show, hide };
}

type Props = { shown: SharedValue<number>; label: string; backgroundColor: string };

/** A speech bubble above its parent that points at the button at the parent's right end. */
export function VoiceHoldHint({ shown, label, backgroundColor }: Props) {
  const reduced = useReducedMotionSetting();
  // At 0.5 the bubble is half opaque and 3 points below its final place; under reduced motion it
  // only fades.
  const appear = useAnimatedStyle(() => ({
    opacity: shown.get(),
    transform: [{ translateY: reduced ? 0 : (1 - shown.get()) * 6 }],
  }));

  return (
    <View aria-hidden style={styles.anchor}>
      <Animated.View testID="voice-hold-hint" style={[styles.hint, appear]}>
        <View style={[styles.pointer, { backgroundColor }]} />
        <View style={[styles.bubble, { backgroundColor }]}>
          <AppText variant="bodyMedium" numberOfLines={2} style={styles.label}>
            {label}
          </AppText>
        </View>
      </Animated.View>
    </View>
  );
}

/**
 * The anchor has no height and sits at the parent's top, so the hint grows upwards from there. The
 * bubble ends 12 points above that edge. The turned square is centred at 13 and reaches about 8.5
 * down, so its tip shows some 7.5 points below the bubble.
 */
const styles = StyleSheet.create({
  anchor: { position: 'absolute', top: 0, left: 0, right: 0, height: 0, pointerEvents: 'none' },
  hint: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    // A definite height: Yoga would otherwise measure the text within the anchor's, which is none.
    height: 96,
    alignItems: 'flex-end',
    justifyContent: 'flex-end',
    paddingBottom: 12,
  },
  bubble: { maxWidth: '100%', paddingHorizontal: 14, paddingVertical: 9, borderRadius: 14 },
  label: { fontSize: 14, lineHeight: 19, color: '#FFFFFF' },
  pointer: {
    position: 'absolute',
    right: 21,
    bottom: 7,
    width: 12,
    height: 12,
    borderRadius: 2.5,
    transform: [{ rotate: '45deg' }],
  },
});
