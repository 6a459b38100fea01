import {
  useAnimatedStyle,
  useSharedValue,
  withSequence,
  withSpring,
  withTiming,
} from 'react-native-reanimated';

const POPS = {
  /** Swells for a moment. */
  out: () =>
    withSequence(
      withTiming(1.08, { duration: 90 }),
      withSpring(1, { damping: 11, stiffness: 260, mass: 1 }),
    ),
  /** Springs up from a smaller size. */
  in: () =>
    withSequence(
      withTiming(0.86, { duration: 0 }),
      withSpring(1, { damping: 9, stiffness: 260, mass: 1 }),
    ),
};

/** A preview's small bounce when it changes. */
export function usePop(way: keyof typeof POPS) {
  const scale = useSharedValue(1);
  const popStyle = useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] }));
  return { popStyle, pop: () => scale.set(POPS[way]()) };
}
