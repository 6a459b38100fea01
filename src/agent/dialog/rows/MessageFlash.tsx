import { useEffect, useEffectEvent } from 'react';
import { StyleSheet } from 'react-native';
import Animated, {
  ReduceMotion,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import { colors } from '@/ui/tokens/colors';

const FLASH_DONE_MS = 2660;
// Under reduced motion the sequence would jump to its end, and nothing would mark the answer.
const ALWAYS = ReduceMotion.Never;

/** Lights up once behind the answer that the list has scrolled to. */
export function MessageFlash({ onDone }: { onDone: () => void }) {
  const opacity = useSharedValue(0);
  const done = useEffectEvent(onDone);
  useEffect(() => {
    const fadeIn = withTiming(1, { duration: 160, reduceMotion: ALWAYS });
    const fadeOut = withTiming(0, { duration: 1400, reduceMotion: ALWAYS });
    opacity.set(withSequence(ALWAYS, fadeIn, withDelay(900, fadeOut, ALWAYS)));
    const timer = setTimeout(() => done(), FLASH_DONE_MS);
    return () => clearTimeout(timer);
  }, [opacity]);
  const fade = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  return <Animated.View testID="message-flash" style={[styles.frame, fade]} />;
}

const styles = StyleSheet.create({
  frame: {
    position: 'absolute',
    top: -8,
    left: -8,
    right: -8,
    bottom: 0,
    borderRadius: 32,
    borderWidth: 1.5,
    borderColor: colors.brand,
    backgroundColor: colors.brandSoft,
    pointerEvents: 'none',
  },
});
