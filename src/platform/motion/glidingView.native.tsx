/*
 * Lets Reanimated's CSS transitions animate transform and opacity.
 */
import type { ViewStyle } from 'react-native';
import Animated, { linear } from 'react-native-reanimated';
import type { GlidingViewProps } from './glidingView.types';

export function GlidingView({ ms, curve, style, ...view }: GlidingViewProps) {
  const gliding = {
    transitionProperty: ['transform', 'opacity'],
    transitionDuration: ms,
    transitionTimingFunction: curve ? linear(...curve) : 'ease-out',
  } as ViewStyle;
  // The transition comes last, so that the caller's style can't override it.
  return <Animated.View {...view} style={[style, gliding]} />;
}
