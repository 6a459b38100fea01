/*
 * Leaves the transition of transform and opacity to the browser's own CSS.
 */
import { View, type ViewStyle } from 'react-native';
import type { GlidingViewProps } from './glidingView.types';

export function GlidingView({ ms, curve, style, ...view }: GlidingViewProps) {
  // A curve of 0, 0.5 and 1 becomes linear(0,0.5,1).
  const gliding = {
    transitionProperty: 'transform, opacity',
    transitionDuration: `${ms}ms`,
    transitionTimingFunction: curve ? `linear(${curve.join()})` : 'cubic-bezier(0.22, 1, 0.36, 1)',
  } as ViewStyle;
  return <View {...view} style={[style, gliding]} />;
}
