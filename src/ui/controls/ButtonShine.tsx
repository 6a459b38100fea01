/*
 * Draws a slanted band of light that crosses a button now and then, or holds it at a position
 * given by the caller. The band waits beyond the button's edge, so the parent has to clip its
 * overflow. It sweeps while the scene is active, motion isn't reduced, the width is known and no
 * fixed position is set.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { MovingView } from '@/platform/motion/movingView';
import type { Motion } from '@/platform/motion/movingView.types';
import { useReducedMotionSetting } from '../motion/reducedMotion';
import { useSceneActive } from '../motion/sceneActivity';
import { absoluteFill } from '../tokens/shape';

/** How far outside the button the band waits, wholly hidden. */
const OUTSIDE = 52;

const REST_BEFORE = 1800;
const SWEEP = 950;
const REST_AFTER = 7200;
/**
 * 1800 + 950 + 7200 = 9950 ms from one sweep to the next.
 */
const CYCLE = REST_BEFORE + SWEEP + REST_AFTER;

type Props = {
  /** The width of the button, 0 until it is known. */
  width: number;
  /** Fixes the band at a position from 0 to 1 instead of animating it. */
  progress?: number;
};

export function ButtonShine({ width, progress }: Props) {
  const sceneActive = useSceneActive();
  const reducedMotion = useReducedMotionSetting();
  const sweeps = sceneActive && !reducedMotion && width > 0 && progress === undefined;
  return (
    <View testID="button-shine" style={styles.root}>
      <MovingView
        motion={sweeps ? sweep(width) : null}
        style={[styles.band, progress !== undefined && placed(width, progress)]}
      >
        <LinearGradient
          style={styles.light}
          start={{ x: 0, y: 0.5 }}
          end={{ x: 1, y: 0.5 }}
          colors={[white(0), white(0.04), white(0.24), white(0.04), white(0)]}
          locations={[0, 0.28, 0.5, 0.72, 1]}
        />
      </MovingView>
    </View>
  );
}

/**
 * Clamps the position and maps it to a shift. At a width of 200, 0.5 gives -52 + 0.5 * 304 = 100.
 * At 0 and 1 the band is transparent as well as outside.
 */
function placed(width: number, progress: number) {
  const share = Math.min(1, Math.max(0, progress));
  return {
    opacity: share > 0 && share < 1 ? 1 : 0,
    transform: [{ translateX: -OUTSIDE + share * (width + 2 * OUTSIDE) }],
  };
}

/**
 * The times become shares of the cycle: the band leaves at about 0.18 and arrives at about 0.28.
 * The jump back to the start isn't seen, because both ends lie outside the button.
 */
function sweep(width: number): Motion {
  return {
    frames: [
      { at: 0, x: -OUTSIDE },
      { at: REST_BEFORE / CYCLE, x: -OUTSIDE },
      { at: (REST_BEFORE + SWEEP) / CYCLE, x: width + OUTSIDE },
      { at: 1, x: width + OUTSIDE },
    ],
    ms: CYCLE,
    curve: 'in-out',
    endless: true,
  };
}

/**
 * The outer stops are transparent white, so the light fades out without a change of hue.
 */
const white = (alpha: number) => `rgba(255, 255, 255, ${alpha})` as const;

const styles = StyleSheet.create({
  root: { ...absoluteFill, pointerEvents: 'none' },
  band: {
    position: 'absolute',
    top: -16,
    bottom: -16,
    width: 42,
    transform: [{ translateX: -OUTSIDE }],
  },
  light: { flex: 1, transform: [{ rotate: '-13deg' }] },
});
