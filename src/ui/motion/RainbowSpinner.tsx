/*
 * Draws a spinning ring, from a bitmap by default or from vector segments once a stroke width is
 * given. The scene's activity decides whether the rotation frames or null go to the moving
 * wrapper, while the outer view holds the size, the caller's style and the accessibility props.
 */
import { Image, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Circle, Path, Svg } from '@/platform/display/svg';
import { MovingView } from '@/platform/motion/movingView';
import arcPicture from '../../../assets/spinner/arc.png';
import { useSceneActive } from './sceneActivity';
import { arcSegments, rgb, SHIMMER_STOPS } from './spinnerArc';

export const RAINBOW_SPIN_MS = 950;

/**
 * Zero and 360 degrees look the same, so the endless loop restarts without a visible jump.
 */
const ONE_TURN = [
  { at: 0, turn: 0 },
  { at: 1, turn: 360 },
];

type Props = {
  size?: number;
  /** Renders a vector arc of this stroke width instead of the bitmap. */
  thickness?: number;
  /**
   * Duration of one full turn, so a smaller number spins faster.
   */
  periodMs?: number;
  /**
   * With 'light' one white replaces the colours, but the vector arc keeps each segment's opacity
   * and so its fading tail.
   */
  tone?: 'brand' | 'light';
  style?: StyleProp<ViewStyle>;
  /** Announces the spinner as a progress bar; without it screen readers skip it. */
  accessibilityLabel?: string;
  testID?: string;
};

/** Spins under reduced motion too: a still spinner looks like a hang. */
export function RainbowSpinner(props: Props) {
  const { size = 16, thickness, periodMs = RAINBOW_SPIN_MS, tone = 'brand', style } = props;
  const { accessibilityLabel, testID = 'rainbow-spinner' } = props;
  const turning = useSceneActive();
  // An empty label counts as no label, and the spinner is then hidden from screen readers.
  const announced = accessibilityLabel
    ? ({ accessible: true, role: 'progressbar', accessibilityLabel } as const)
    : ({ 'aria-hidden': true } as const);

  return (
    <View
      testID={testID}
      style={[styles.still, { width: size, height: size }, style]}
      {...announced}
    >
      <MovingView motion={turning ? { frames: ONE_TURN, ms: periodMs, endless: true } : null}>
        {thickness === undefined ? (
          <Image
            testID={`${testID}-picture`}
            source={arcPicture}
            fadeDuration={0}
            tintColor={tone === 'light' ? LIGHT : undefined}
            style={{ width: size, height: size }}
          />
        ) : (
          <DrawnArc size={size} thickness={thickness} tint={tone === 'light' ? LIGHT : undefined} />
        )}
      </MovingView>
    </View>
  );
}

const LIGHT = '#FFFFFF';

function DrawnArc({ size, thickness, tint }: { size: number; thickness: number; tint?: string }) {
  // The last segment ends at 360 degrees, which is three o'clock, and the circle there rounds the
  // head. For size 16 and thickness 2 it has its centre at (15, 8) and radius 1.
  return (
    <Svg width={size} height={size}>
      {arcSegments(size, thickness).map(({ path, color, opacity }) => (
        <Path
          key={path}
          d={path}
          fill="none"
          stroke={tint ?? color}
          strokeOpacity={opacity}
          strokeWidth={thickness}
        />
      ))}
      <Circle
        cx={size - thickness / 2}
        cy={size / 2}
        r={thickness / 2}
        fill={tint ?? rgb(SHIMMER_STOPS[0])}
      />
    </Svg>
  );
}

const styles = StyleSheet.create({
  still: { pointerEvents: 'none' },
});
