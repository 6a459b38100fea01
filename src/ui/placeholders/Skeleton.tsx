import type { ReactNode } from 'react';
import {
  type DimensionValue,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';
import { useSceneActive } from '../motion/sceneActivity';
import { radii } from '../tokens/shape';

type SkeletonProps = {
  width?: DimensionValue;
  height?: DimensionValue;
  borderRadius?: number;
  style?: StyleProp<ViewStyle>;
  testID?: string;
};

/** A block that pulses where something is still loading. */
export function Skeleton({
  width,
  height,
  borderRadius = radii.card,
  style,
  testID,
}: SkeletonProps) {
  const reducedMotion = useReducedMotion();
  const pulses = useSceneActive() && !reducedMotion;
  return (
    <Animated.View
      testID={testID}
      style={[styles.block, { width, height, borderRadius }, style, pulses && PULSING]}
    />
  );
}

type SkeletonShellProps = {
  label: string;
  testID?: string;
  style?: StyleProp<ViewStyle>;
  bodyStyle?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** Lets screen readers hear one label in place of a screen full of blocks. */
export function SkeletonShell({ label, testID, style, bodyStyle, children }: SkeletonShellProps) {
  return (
    <View accessible role="progressbar" aria-label={label} testID={testID} style={style}>
      <View aria-hidden style={bodyStyle}>
        {children}
      </View>
    </View>
  );
}

/** A paragraph to come; each width is the share of the line in percent. */
export function SkeletonLines({ widths }: { widths: readonly number[] }) {
  return widths.map((width, index) => (
    <Skeleton key={index} width={`${width}%`} height={12} borderRadius={6} />
  ));
}

const styles = StyleSheet.create({ block: { backgroundColor: '#E9EDF6', opacity: 0.55 } });

const PULSING = {
  animationName: { to: { opacity: 0.95 } },
  animationDuration: 900,
  animationTimingFunction: 'ease-in-out',
  animationDirection: 'alternate',
  animationIterationCount: 'infinite',
} as const;
