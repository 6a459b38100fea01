import {
  useAnimatedStyle,
  useSharedValue,
  withSequence,
  withSpring,
  withTiming,
} from 'react-native-reanimated';

/** A preview's small bounce when it changes. */
export function usePop() {
  const scale = useSharedValue(1);
  const popStyle = useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] }));
  const pop = () =>
    scale.set(
      withSequence(
        withTiming(1.08, { duration: 90 }),
        withSpring(1, { damping: 11, stiffness: 260, mass: 1 }),
      ),
    );
  return { popStyle, pop };
}
