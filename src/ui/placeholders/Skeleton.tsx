import type { ReactNode } from 'react';
import {
  type DimensionValue,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { MovingView } from '@/platform/motion/movingView';
import { useReducedMotionSetting } from '../motion/reducedMotion';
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
  const reducedMotion = useReducedMotionSetting();
  const pulses = useSceneActive() && !reducedMotion;
  return (
    <MovingView
      testID={testID}
      motion={pulses ? PULSING : null}
      style={[styles.block, { width, height, borderRadius }, style]}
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

/** Gives screen readers one label instead of a screen full of blocks. */
export function SkeletonShell({ label, testID, style, bodyStyle, children }: SkeletonShellProps) {
  return (
    <View accessible role="progressbar" aria-label={label} testID={testID} style={style}>
      <View aria-hidden style={bodyStyle}>
        {children}
      </View>
    </View>
  );
}

/** A paragraph placeholder; widths are in percent. */
export function SkeletonLines({ widths }: { widths: readonly number[] }) {
  return widths.map((width, index) => (
    <Skeleton key={index} width={`${width}%`} height={12} borderRadius={6} />
  ));
}

const styles = StyleSheet.create({
  block: {
    backgroundColor: '#E9EDF6',
    opacity: 0.55,
    // A browser drops the click that began on something which the loaded content has replaced meanwhile.
    pointerEvents: 'none',
  },
});

const PULSING = {
  frames: [
    { at: 0, opacity: 0.55 },
    { at: 0.5, opacity: 0.95 },
    { at: 1, opacity: 0.55 },
  ],
  ms: 1800,
  curve: 'in-out',
  endless: true,
} as const;
