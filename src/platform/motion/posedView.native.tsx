/*
 * Runs the pose as an animated style, so that Reanimated applies it without a render.
 */
import type { ViewStyle } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import type { PosedViewProps } from './posedView.types';

export const ownLayer: ViewStyle = {};

// Reanimated finds the inputs in the worklet's closure.
export function PosedView({ pose, inputs: _inputs, style, ...props }: PosedViewProps) {
  const posed = useAnimatedStyle(pose);
  // The pose comes last and wins over the given style.
  return <Animated.View {...props} style={[style, posed]} />;
}
