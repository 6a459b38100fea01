/*
 * Moves a slanted band of light across a card, over and over, clipped to the card's rounded
 * corners. The distance depends on the card's measured width, so nothing moves before the first
 * layout or while the scene is inactive. The outer moving view carries the band and the inner one
 * fades it; both run on the same cycle length to stay in step.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { MovingView } from '@/platform/motion/movingView';
import type { Motion } from '@/platform/motion/movingView.types';
import { colors } from '../tokens/colors';
import { absoluteFill, radii } from '../tokens/shape';
import { useReducedMotionSetting } from './reducedMotion';
import { useSceneActive } from './sceneActivity';
import { tones } from './tones';

const BAND = 260;
const SWEEP = 3200;
const PAUSE = 900;
const CYCLE = SWEEP + PAUSE;
/**
 * The sweep takes 3200 of the cycle's 4100 ms, so the band arrives at about 0.78 and rests for the
 * remainder.
 */
const ARRIVAL = SWEEP / CYCLE;
const BAND_COLORS = tones(
  colors.brand,
  [0, 0.02, 0.07, 0.16, 0.3, 0.5, 0.72, 0.9, 1, 0.9, 0.72, 0.5, 0.3, 0.16, 0.07, 0.02, 0],
  0.085,
);

/** A faint light that sweeps over the card of an item that is still being built. */
export function BuildingShimmer() {
  const reducedMotion = useReducedMotionSetting();
  const sceneActive = useSceneActive();
  const [width, setWidth] = useState(0);
  // Returns after the hooks, so that their order holds when the setting changes.
  if (reducedMotion) return null;
  const moving = sceneActive && width > 0;
  return (
    <View
      testID="building-shimmer"
      style={styles.card}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
    >
      <MovingView motion={moving ? sweep(width) : null} style={styles.band}>
        <MovingView motion={moving ? FADE : null} style={styles.light}>
          <LinearGradient
            style={styles.slanted}
            colors={BAND_COLORS}
            start={{ x: 0, y: 0.5 }}
            end={{ x: 1, y: 0.5 }}
          />
        </MovingView>
      </MovingView>
    </View>
  );
}

/**
 * On a card 300 wide the band goes from x = -260, left of the card, to 560, beyond its right edge.
 * The last two frames are equal, which makes the pause.
 */
function sweep(width: number): Motion {
  return {
    frames: [
      { at: 0, x: -BAND },
      { at: ARRIVAL, x: width + BAND },
      { at: 1, x: width + BAND },
    ],
    ms: CYCLE,
    curve: 'in-out',
    endless: true,
  };
}

/** The band fades in over the first eighth of its sweep and out by the end. */
const FADE: Motion = {
  frames: [
    { at: 0, opacity: 0 },
    { at: 0.225 * ARRIVAL, opacity: 1 },
    { at: 0.775 * ARRIVAL, opacity: 1 },
    { at: ARRIVAL, opacity: 0 },
    { at: 1, opacity: 0 },
  ],
  ms: CYCLE,
  endless: true,
};

/**
 * The light's own opacity is 0, so it shows through its fade alone. The card takes no pointer
 * events, which leaves presses to what lies beneath.
 */
const styles = StyleSheet.create({
  card: { ...absoluteFill, borderRadius: radii.card, overflow: 'hidden', pointerEvents: 'none' },
  band: { position: 'absolute', top: -24, bottom: -24, width: BAND },
  light: { flex: 1, opacity: 0 },
  slanted: { flex: 1, transform: [{ skewX: '-16deg' }] },
});
