/*
 * Draws one dot whose opacity pulses without end, starting after `delay` milliseconds. With
 * reduced motion it keeps a fixed opacity, and while its scene is inactive it rests dim.
 */
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import Animated, {
  cancelAnimation,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withRepeat,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import { useReducedMotionSetting } from '@/ui/motion/reducedMotion';
import { useSceneActive } from '@/ui/motion/sceneActivity';

const DIM = 0.25;
const STILL = 0.7;

export function ThinkingDot({ delay, color }: { delay: number; color: string }) {
  const reduced = useReducedMotionSetting();
  const sceneActive = useSceneActive();
  const opacity = useSharedValue(DIM);

  useEffect(() => {
    // Set before the early return, so that a dot whose pulse was cancelled midway does not stay at
    // whatever opacity it had reached.
    opacity.set(reduced ? STILL : DIM);
    if (reduced || !sceneActive) return undefined;
    const pulse = withSequence(
      withTiming(1, { duration: 420 }),
      withTiming(DIM, { duration: 560 }),
    );
    // The delay sits outside the repeat, so it is waited for once; each pulse then takes 420 + 560
    // = 980 ms.
    opacity.set(withDelay(delay, withRepeat(pulse, -1)));
    return () => cancelAnimation(opacity);
  }, [delay, opacity, reduced, sceneActive]);

  const pulsing = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  return <Animated.View style={[styles.dot, { backgroundColor: color }, pulsing]} />;
}

const styles = StyleSheet.create({ dot: { width: 3, height: 3, borderRadius: 1.5 } });
