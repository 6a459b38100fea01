import { useEffect } from 'react';
import { Keyboard, type KeyboardEvent } from 'react-native';
import { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

const USUAL_DURATION = 250;
const EASING = Easing.bezier(0.38, 0.7, 0.125, 1);

/**
 * Tracks the keyboard: `height` plus `extra` px, and `progress` from 0 (hidden) to 1. Both stay 0 in a browser,
 * where the modal itself shrinks.
 */
export function useKeyboardMotion(extra = 10) {
  const height = useSharedValue(0);
  const progress = useSharedValue(0);

  useEffect(() => {
    function move(event: KeyboardEvent, shown: number) {
      const timing = { duration: event.duration || USUAL_DURATION, easing: EASING };
      height.set(withTiming(shown * Math.max(0, event.endCoordinates.height + extra), timing));
      progress.set(withTiming(shown, timing));
    }
    const listeners = [
      Keyboard.addListener('keyboardDidShow', (event) => move(event, 1)),
      Keyboard.addListener('keyboardDidHide', (event) => move(event, 0)),
    ];
    return () => listeners.forEach((listener) => listener.remove());
  }, [extra, height, progress]);

  return { height, progress };
}

/** Keeps the content of a view above the keyboard. */
export function useKeyboardPad(extra = 10) {
  const { height } = useKeyboardMotion(extra);
  return useAnimatedStyle(() => ({ paddingBottom: height.get() }));
}
