/*
 * Wraps its children in a view that fades in on mounting and can also slide up into place. A
 * single shared value goes from 0 to 1 and drives both the opacity and the offset, so the two end
 * together.
 */
import { useEffect, type ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import Animated, {
  Easing,
  ReduceMotion,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated';
import { useReducedMotionSetting } from '@/ui/motion/reducedMotion';

const ENTRY = Easing.bezier(0.22, 1, 0.36, 1);
/**
 * `ReduceMotion.Never` keeps this short fade running. By default Reanimated follows the system
 * setting and would jump straight to the end.
 */
const REDUCED = { duration: 220, reduceMotion: ReduceMotion.Never };
const RISE = 14;

type Props = {
  delay?: number;
  duration?: number;
  rises?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** Fades in when mounted. With reduced motion everything does so at once and in place. */
export function Appear({ delay = 0, duration = 460, rises = false, style, children }: Props) {
  const reduced = useReducedMotionSetting();
  const shown = useSharedValue(0);
  useEffect(() => {
    shown.set(
      reduced
        ? withTiming(1, REDUCED)
        : withDelay(delay, withTiming(1, { duration, easing: ENTRY })),
    );
  }, [shown, reduced, delay, duration]);
  // A rising view starts 14 points low, is 7 points low when the value reaches 0.5, and ends at 0.
  const distance = rises && !reduced ? RISE : 0;
  const appearing = useAnimatedStyle(() => ({
    opacity: shown.get(),
    transform: [{ translateY: distance * (1 - shown.get()) }],
  }));
  return <Animated.View style={[style, appearing]}>{children}</Animated.View>;
}
