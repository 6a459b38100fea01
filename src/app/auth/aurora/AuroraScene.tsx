/*
 * Draws a dark scene in layers: drifting round lights, a gradient that darkens towards the bottom,
 * an optional dimmer, and then the children on top. The window's size and the wide flag choose the
 * lights, and each light runs an endless motion of its own. The caller's pause and the
 * reduced-motion setting both stop the drifting, while the dimmer fades separately.
 */
import { useState, type ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { MovingView } from '@/platform/motion/movingView';
import { useReducedMotionSetting } from '@/ui/motion/reducedMotion';
import { withAlpha } from '@/ui/tokens/colors';
import { absoluteFill } from '@/ui/tokens/shape';
import { PHONE_BLOBS, wideBlobs, type Blob } from './blobs';

export const AURORA_BASE = '#060A1A';
export const AURORA_INK_DIM = '#C7D0F2';
export const AURORA_INK_WRONG = '#FF9AA2';
export const AURORA_CARD = 'rgba(7, 11, 30, 0.55)';

type Props = {
  /** Pauses the lights, so that they don't compete with the keyboard animation. */
  paused?: boolean;
  /** Dims the lights behind text. */
  dimmed?: boolean;
  /** For windows far wider than a phone. */
  wide?: boolean;
  children: ReactNode;
};

/** The animated background of all signed-out screens. */
export default function AuroraScene(props: Props) {
  const { paused = false, dimmed = false, wide = false, children } = props;
  const { width, height } = useWindowDimensions();
  const isPaused = useReducedMotionSetting() || paused;
  const blobs = wide ? wideBlobs(width, height) : PHONE_BLOBS;
  return (
    <View style={styles.scene}>
      {blobs.map((blob) => (
        <AuroraBlob key={blob.id} blob={blob} paused={isPaused} />
      ))}
      <View style={[styles.overlay, wide ? styles.wideDusk : styles.phoneDusk]} />
      <Dimmer on={dimmed} />
      {children}
    </View>
  );
}

function Dimmer({ on }: { on: boolean }) {
  // Stays true after the first dimming. Until then there is no motion and the style keeps the
  // layer transparent; without this, a scene that starts undimmed would open by fading out a
  // dimness that was never there.
  const [used, setUsed] = useState(on);
  if (on && !used) setUsed(true);
  // The positions swap along with the order of the frames, so they run from 0 to 1 in both
  // directions: transparent to dim when on, and dim to transparent when off.
  const lit = { at: on ? 0 : 1, opacity: 0 };
  const dim = { at: on ? 1 : 0, opacity: 1 };
  return (
    <MovingView
      motion={used ? { frames: on ? [lit, dim] : [dim, lit], ms: 340, curve: 'out' } : null}
      style={styles.dimmer}
    />
  );
}

/** The soft edge around the circle, as a fraction of its size. */
const MARGIN = 0.18;

function AuroraBlob({ blob, paused }: { blob: Blob; paused: boolean }) {
  const { color, size, top, left, right = 0, opacity, dx, dy, scale, duration } = blob;
  // The view is larger than the circle, to make room for the soft edge, and is shifted by the same
  // margin to keep the centre in place. A size of 440 gives a margin of 79.2 and a side of 598.4,
  // and a left of -140 becomes -219.2. The centre is at 80 either way.
  const margin = MARGIN * size;
  const side = size + 2 * margin;
  const light = (share: number) => withAlpha(color, opacity * share);
  // Used for the first and the last frame, so the endless motion starts over without a jump. A
  // duration of 7500 is one direction, which makes a full round 15 seconds.
  const rest = { x: 0, y: 0, scale: 1 };
  return (
    <MovingView
      paused={paused}
      motion={{
        frames: [
          { at: 0, ...rest },
          { at: 0.5, x: dx, y: dy, scale },
          { at: 1, ...rest },
        ],
        ms: 2 * duration,
        curve: 'in-out',
        endless: true,
      }}
      style={[
        styles.blob,
        left === undefined ? { right: right - margin } : { left: left - margin },
        {
          top: top - margin,
          width: side,
          height: side,
          backgroundImage:
            `radial-gradient(circle closest-side, ${light(1)} 0%, ${light(0.9)} 55%, ` +
            `${light(0.42)} 80%, ${light(0)} 100%)`,
        },
      ]}
    />
  );
}

/**
 * The decorative layers ignore pointer events, so touches reach the content.
 */
const styles = StyleSheet.create({
  scene: { flex: 1, overflow: 'hidden', backgroundColor: AURORA_BASE },
  blob: { position: 'absolute', pointerEvents: 'none' },
  overlay: { ...absoluteFill, pointerEvents: 'none' },
  dimmer: {
    ...absoluteFill,
    backgroundColor: withAlpha(AURORA_BASE, 0.5),
    opacity: 0,
    pointerEvents: 'none',
  },
  phoneDusk: {
    backgroundImage: `linear-gradient(to bottom, ${withAlpha(AURORA_BASE, 0)} 30%, ${withAlpha(AURORA_BASE, 0.16)} 42%, ${withAlpha(AURORA_BASE, 0.72)} 62%, ${AURORA_BASE} 84%)`,
  },
  wideDusk: {
    backgroundImage: `linear-gradient(to bottom, ${withAlpha(AURORA_BASE, 0.1)} 0%, ${withAlpha(AURORA_BASE, 0.38)} 60%, ${withAlpha(AURORA_BASE, 0.8)} 100%)`,
  },
});
