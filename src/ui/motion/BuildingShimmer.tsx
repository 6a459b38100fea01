import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { colors } from '../tokens/colors';
import { absoluteFill, radii } from '../tokens/shape';
import { useReducedMotionSetting } from './reducedMotion';
import { useSceneActive } from './sceneActivity';
import { tones } from './tones';

const BAND = 260;
const SWEEP = 3200;
const PAUSE = 900;
/** Pieces of the way, short enough for straight moves to look like one soft one. */
const STEPS = 24;

const BAND_COLORS = tones(
  colors.brand,
  [0, 0.02, 0.07, 0.16, 0.3, 0.5, 0.72, 0.9, 1, 0.9, 0.72, 0.5, 0.3, 0.16, 0.07, 0.02, 0],
  0.085,
);

/** A faint light that sweeps over the card of an item that is still being built. */
export function BuildingShimmer() {
  const still = useReducedMotionSetting();
  const sceneActive = useSceneActive();
  const [width, setWidth] = useState(0);
  if (still) return null;
  return (
    <View
      testID="building-shimmer"
      style={styles.card}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
    >
      <Animated.View style={[styles.band, sceneActive && width > 0 && sweep(width)]}>
        <LinearGradient
          style={styles.light}
          colors={BAND_COLORS}
          start={{ x: 0, y: 0.5 }}
          end={{ x: 1, y: 0.5 }}
        />
      </Animated.View>
    </View>
  );
}

function sweep(width: number) {
  const way = Array.from({ length: STEPS + 1 }, (_, step) => {
    const done = (1 - Math.cos((Math.PI * step) / STEPS)) / 2;
    const place = {
      opacity: Math.min(1, done / 0.12, (1 - done) / 0.12),
      transform: [{ translateX: -BAND + done * (width + 2 * BAND) }, { skewX: '-16deg' }],
    };
    return [((step / STEPS) * SWEEP) / (SWEEP + PAUSE), place] as const;
  });
  return {
    animationName: { ...Object.fromEntries(way), 1: { opacity: 0 } },
    animationDuration: SWEEP + PAUSE,
    animationTimingFunction: 'linear',
    animationIterationCount: 'infinite',
  } as const;
}

const styles = StyleSheet.create({
  card: { ...absoluteFill, borderRadius: radii.card, overflow: 'hidden', pointerEvents: 'none' },
  band: { position: 'absolute', top: -24, bottom: -24, width: BAND, opacity: 0 },
  light: { flex: 1 },
});
