import { useEffect } from 'react';
import { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { onKeyboardChange } from '@/platform/input/softKeyboard';

const USUAL_DURATION = 250;
const EASING = Easing.bezier(0.38, 0.7, 0.125, 1);

/**
 * Tracks the keyboard: `height` plus `extra` px, and `progress` from 0 (hidden) to 1. Both stay 0 in a browser,
 * where the modal itself shrinks.
 */
export function useKeyboardMotion(extra = 10) {
  const height = useSharedValue(0);
  const progress = useSharedValue(0);

  const { bottom } = useSafeAreaInsets();

  useEffect(
    () =>
      onKeyboardChange((keyboard) => {
        const shown = keyboard.height > 0;
        const timing = { duration: keyboard.duration || USUAL_DURATION, easing: EASING };
        height.set(withTiming(shown ? Math.max(0, keyboard.height - bottom + extra) : 0, timing));
        progress.set(withTiming(shown ? 1 : 0, timing));
      }),
    [bottom, extra, height, progress],
  );

  return { height, progress };
}

/** Keeps the content of a view above the keyboard. */
export function useKeyboardPad(extra = 10) {
  const { height } = useKeyboardMotion(extra);
  return useAnimatedStyle(() => ({ paddingBottom: height.get() }));
}
