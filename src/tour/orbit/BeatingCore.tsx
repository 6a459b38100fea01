/*
 * Draws the logo core with its heartbeat and the two rings that spread from it. Three shared
 * progress values drive it: the intro brings the group in, the heartbeat moves the glow, the glass
 * and the rings, and the exit first calms the beat and then swells the core for the handoff. Each
 * ring starts close to one of the two beats of the cycle.
 */
import { StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle, useDerivedValue } from 'react-native-reanimated';
import { easeOut, lerp, range } from '@/lib/easing';
import { disc } from '@/ui/tokens/shape';
import { LogoCore } from '../scene/LogoCore';
import { pose } from '../scene/pose';
import type { Readable } from '../scene/sceneClock';
import { CORE_HANDOFF_SCALE, CORE_SIZE } from '../scene/sceneLayout';
import { heartbeatAmount, heartbeatWave } from './heartbeat';

type Props = { intro: Readable<number>; exit: Readable<number>; heartbeat: Readable<number> };

export function BeatingCore({ intro, exit, heartbeat }: Props) {
  // The exit damps the beat to nothing by 0.78, before the swell begins at 0.82, so the two never
  // add up in the scale.
  const beat = useDerivedValue(
    () => heartbeatAmount(heartbeat.get()) * (1 - range(exit.get(), 0, 0.78)),
  );
  const group = useAnimatedStyle(() => {
    const shown = easeOut(intro.get() / 0.58);
    // The group's own scale has reached 1 by then, so adding the rest ends it at exactly
    // CORE_HANDOFF_SCALE.
    const swell = (CORE_HANDOFF_SCALE - 1) * range(exit.get(), 0.82, 1);
    return pose({ opacity: shown, scale: lerp(0.76, 1, shown) + swell });
  });
  const glow = useAnimatedStyle(() =>
    pose({
      opacity: 0.24 + 0.16 * beat.get() + 0.06 * range(exit.get(), 0.78, 1),
      scale: 1 + 0.065 * beat.get(),
    }),
  );
  const glass = useAnimatedStyle(() => pose({ scale: 1 + 0.026 * beat.get() }));

  return (
    <LogoCore style={group} glowStyle={glow} glassStyle={glass}>
      <Wave heartbeat={heartbeat} exit={exit} start={0.035} length={0.34} peak={0.34} grow={0.34} />
      <Wave heartbeat={heartbeat} exit={exit} start={0.275} length={0.27} peak={0.2} grow={0.24} />
    </LogoCore>
  );
}

type WaveProps = Omit<Props, 'intro'> & {
  start: number;
  length: number;
  /** The opacity at which it sets out. */
  peak: number;
  grow: number;
};

function Wave({ heartbeat, exit, start, length, peak, grow }: WaveProps) {
  const spread = useDerivedValue(() => heartbeatWave(heartbeat.get(), start, length));
  const animated = useAnimatedStyle(() => {
    // A spread of 0 also means that no wave is running. Without the test, the ring would stand at
    // its peak opacity for the rest of the cycle. Halfway out, a peak of 0.34 gives 0.17.
    const opacity = spread.get() > 0 ? (1 - spread.get()) * peak : 0;
    return pose({
      opacity: opacity * (1 - range(exit.get(), 0, 0.72)),
      scale: 1 + grow * spread.get(),
    });
  });
  return <Animated.View style={[styles.wave, animated]} />;
}

const styles = StyleSheet.create({
  wave: {
    ...disc(CORE_SIZE),
    position: 'absolute',
    borderWidth: 1.2,
    borderColor: 'rgba(112, 126, 255, 0.72)',
  },
});
