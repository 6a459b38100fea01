import { useState } from 'react';
import { useAnimatedStyle } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAppKeyboard } from '@/composer/useAppKeyboard';
import { composerLift } from '@/ui/screen/layoutOffsets';

const UNMEASURED_COMPOSER = 56;

/** `tailStyle` is for an `Animated.View` that ends a scroll and keeps it clear of the composer and keyboard. */
export function useComposerTail(bottomOffset: number, tail: number) {
  const [composerH, onComposerHeight] = useState(UNMEASURED_COMPOSER);
  const baseBottom = bottomOffset + useSafeAreaInsets().bottom;
  const keyboard = useAppKeyboard();
  const { height } = keyboard;
  const tailStyle = useAnimatedStyle(() => ({
    height: baseBottom + composerH + tail + composerLift(height.get(), baseBottom),
  }));
  return { tailStyle, composerH, baseBottom, onComposerHeight, keyboard };
}
