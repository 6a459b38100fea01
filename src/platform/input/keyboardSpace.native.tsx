/*
 * Animates the height of an empty view to the keyboard's once that has shown, and back to 0 once
 * it has hidden, so that content above it can be scrolled clear.
 */
import { useEffect, useState } from 'react';
import { Animated, Easing, Keyboard } from 'react-native';
import type { KeyboardSpace as Twin } from './keyboardSpace.types';

const MOVE_MS = 250;

export const KeyboardSpace: Twin = () => {
  // Created once, so that a new render doesn't put the height back to 0.
  const [height] = useState(() => new Animated.Value(0));

  useEffect(() => {
    const moveTo = (toValue: number) =>
      Animated.timing(height, {
        toValue,
        duration: MOVE_MS,
        easing: Easing.out(Easing.cubic),
        // The native driver can't animate layout props.
        useNativeDriver: false,
      }).start();
    const listeners = [
      Keyboard.addListener('keyboardDidShow', (event) => moveTo(event.endCoordinates.height)),
      Keyboard.addListener('keyboardDidHide', () => moveTo(0)),
    ];
    return () => listeners.forEach((listener) => listener.remove());
  }, [height]);

  return <Animated.View style={{ height }} />;
};
