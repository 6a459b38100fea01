import Animated from 'react-native-reanimated';
import type { GlidingViewProps } from './glidingView.types';

export function GlidingView({ ms, style, ...view }: GlidingViewProps) {
  const gliding = {
    transitionProperty: ['transform', 'opacity'],
    transitionDuration: ms,
    transitionTimingFunction: 'ease-out',
  };
  return <Animated.View {...view} style={[style, gliding]} />;
}
