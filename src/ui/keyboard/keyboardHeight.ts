import { useEffect, useState } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { onKeyboardChange } from '@/platform/input/softKeyboard';

/** How far the on-screen keyboard reaches above the bottom safe area; 0 while it is hidden, and in browsers. */
export function useKeyboardHeight(): number {
  const [height, setHeight] = useState(0);
  const { bottom } = useSafeAreaInsets();
  useEffect(() => onKeyboardChange((keyboard) => setHeight(keyboard.height)), []);
  return Math.max(0, height - bottom);
}
