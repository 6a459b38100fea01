import { GLView } from 'expo-gl';
import { useEffect, useState } from 'react';
import { PixelRatio, StyleSheet, View } from 'react-native';
import { MovingView } from '@/platform/motion/movingView';
import type { Motion } from '@/platform/motion/movingView.types';
import { ErrorBoundary } from '../../failure/ErrorBoundary';
import { useReducedMotionSetting } from '../reducedMotion';
import { BREATH_DEPTH, BREATH_MS, breathAt, dotScale } from './breath';
import { prepareOrb, type DrawOrb, type OrbSurface } from './drawOrb';

/** The first seconds of the animation look uniform, so it starts past them. */
const HEAD_START = 4;

type Props = {
  size?: number;
  /** The GL surface's size, scaled to `size`, so that the orb can shrink without a new context. */
  canvasSize?: number;
  paused?: boolean;
  /** Renders a still at this time instead of animating. */
  timeMs?: number;
};

type Orb = { draw: DrawOrb; startedAt: number; live: boolean };

/** The ball of glowing points that stands for the AI. */
export function GlSphere({ size = 190, canvasSize = size, paused = false, timeMs }: Props) {
  const [orb, setOrb] = useState<Orb | null>(null);
  const reducedMotion = useReducedMotionSetting();
  const scale = size / canvasSize;
  const pointScale = PixelRatio.get() * dotScale(scale);

  function start(gl: OrbSurface) {
    setOrb({ draw: prepareOrb(gl), startedAt: Date.now(), live: timeMs === undefined });
  }

  useEffect(() => {
    if (!orb || orb.live || timeMs === undefined) return;
    orb.draw(timeMs / 1000 + HEAD_START, pointScale);
  }, [orb, timeMs, pointScale]);

  useEffect(() => {
    if (!orb?.live || paused) return;
    let next = requestAnimationFrame(drawFrame);
    function drawFrame() {
      if (!orb) return;
      orb.draw((Date.now() - orb.startedAt) / 1000 + HEAD_START, pointScale);
      next = requestAnimationFrame(drawFrame);
    }
    return () => cancelAnimationFrame(next);
  }, [orb, paused, pointScale]);

  const breathes = timeMs === undefined && !reducedMotion;
  return (
    <MovingView
      motion={breathes ? BREATHING : null}
      paused={paused}
      style={[
        styles.square,
        { width: size, height: size },
        timeMs !== undefined && { transform: [{ scale: breathAt(timeMs) }] },
      ]}
    >
      <View
        testID="gl-sphere-canvas"
        style={{ width: canvasSize, height: canvasSize, transform: [{ scale }] }}
      >
        {/* Without WebGL, or when a browser refuses it after a crash, `GLView` throws. */}
        <ErrorBoundary where="gl_sphere" fallback={() => null}>
          <GLView style={styles.surface} onContextCreate={start} />
        </ErrorBoundary>
      </View>
    </MovingView>
  );
}

const BREATHING: Motion = {
  frames: [
    { at: 0, scale: 1 },
    { at: 0.5, scale: 1 + BREATH_DEPTH },
    { at: 1, scale: 1 },
  ],
  ms: 2 * BREATH_MS,
  curve: 'in-out',
  endless: true,
};

const styles = StyleSheet.create({
  square: { alignItems: 'center', justifyContent: 'center' },
  surface: { flex: 1 },
});
