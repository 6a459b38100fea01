import { useId } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { Defs, LinearGradient, Rect, Stop, Svg } from '@/platform/display/svg';
import { absoluteFill } from '@/ui/tokens/shape';
import { cssLinearGradientLine } from '../../host/backgrounds/gradientLine';
import type { SurfaceGradient } from '../../host/backgrounds/widgetBackground';

/** A widget's background at window size, shown until its page has painted the same. */
export function SurfaceGradientFill({ gradient }: { gradient: SurfaceGradient }) {
  const { width, height } = useWindowDimensions();
  // In a browser ids are global, and two details can be mounted at once.
  const id = `surface-linear-${useId().replace(/\W/g, '')}`;
  return (
    <View pointerEvents="none" style={absoluteFill}>
      <Svg width={width} height={height}>
        <Defs>
          <LinearGradient
            id={id}
            gradientUnits="userSpaceOnUse"
            {...cssLinearGradientLine(width, height, gradient.angle)}
          >
            <Stop offset={0} stopColor={gradient.base} />
            <Stop offset={1} stopColor={gradient.end} />
          </LinearGradient>
        </Defs>
        <Rect width={width} height={height} fill={`url(#${id})`} />
      </Svg>
    </View>
  );
}
