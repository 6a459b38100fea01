/*
 * Places one orb for any moment of three shared clocks: intro, exit and orbit loop. The flight
 * style works out how far the orb has entered and left, then its angle and its distance from the
 * centre, and turns them into one transform. The shimmer style moves a light streak over the image
 * on the loop alone. Multipliers of the loop are whole numbers, so each sine ends where it began.
 */
import { Image, StyleSheet, type ImageSourcePropType } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { easeInOut, easeOut, lerp, range } from '@/lib/easing';
import type { Readable } from '../scene/sceneClock';
import { getOrbitAngle, ORBIT_TAU, ORBITS, type OrbitDefinition } from './orbitLayout';

type Props = {
  asset: ImageSourcePropType;
  definition: OrbitDefinition;
  index: number;
  intro: Readable<number>;
  exit: Readable<number>;
  orbitClock: Readable<number>;
  width: number;
  centerY: number;
  sceneHeight: number;
  onLoadEnd: () => void;
};

/** One orb: it flies in, circles with a little sway, and spirals into the core on exit. */
export function OrbitBall(props: Props) {
  const { asset, definition, index, intro, exit, orbitClock, width, centerY, sceneHeight } = props;
  // Shrinks in narrow windows but never grows: a size of 60 becomes about 44.7 at a width of 320.
  const size = definition.size * Math.min(1, width / 430);
  const { phase } = definition;
  const orbit = ORBITS[definition.orbit];

  const flight = useAnimatedStyle(() => {
    const loop = orbitClock.get() * ORBIT_TAU;
    // Each orb sets out 0.038 after the one before it: index 0 flies from 0.085 to 0.545, index 8
    // from 0.389 to 0.849. A much longer list would run past the end of the intro.
    const entered = easeOut((intro.get() - (0.085 + 0.038 * index)) / 0.46);
    const left = easeInOut((exit.get() - 0.018 * index) / 0.82);
    // Leaving adds 0.68, 0.77 or 0.86 radians to the angle, so the orbs spiral in at different
    // rates instead of in a block.
    const angle =
      getOrbitAngle(definition, index, orbitClock.get()) + left * (0.68 + 0.09 * (index % 3));
    const breathing = 1 + 0.026 * Math.sin(loop * orbit.breathing + 1.81 * index) * (1 - left);
    // Falls to 0 as the orb leaves, which collapses both axes onto the core.
    const reach = breathing * lerp(0.84, 1, entered) * (1 - left);
    const swayX = 1.8 * Math.cos(loop * orbit.swayX + 1.37 * index);
    const swayY = 2.8 * Math.sin(loop * orbit.swayY + 0.93 * index);
    // 0 at the top of the orbit and 1 at the bottom, where the orb is drawn slightly larger, as if
    // nearer.
    const depth = (Math.sin(angle) + 1) / 2;
    const pulse = 1 + 0.026 * Math.sin(loop * 10 + 1.37 * index);
    return {
      opacity: range(entered, 0, 0.72) * (1 - range(left, 0.8, 1)),
      transform: [
        { translateX: width / 2 + Math.cos(angle) * orbit.radiusX * width * reach + swayX },
        { translateY: centerY + Math.sin(angle) * orbit.radiusY * sceneHeight * reach + swayY },
        { rotate: `${0.046 * Math.sin(loop * 8 + 1.19 * index) + 0.18 * left}rad` },
        { scale: pulse * lerp(0.54, 1, entered) * lerp(0.95, 1.03, depth) * lerp(1, 0.48, left) },
      ],
    };
  });

  const shimmer = useAnimatedStyle(() => {
    const shift = 0.035 * Math.sin(orbitClock.get() * ORBIT_TAU * 6 + 1.7 * phase);
    return {
      opacity: 0.16 + 1.4 * Math.abs(shift),
      transform: [{ translateX: shift * size }, { rotate: '-28deg' }],
    };
  });

  // The negative offsets put the orb's centre on the parent's corner, so the translations above
  // are the coordinates of the centre.
  const box = { width: size, height: size, left: -size / 2, top: -size / 2 };
  return (
    <Animated.View style={[styles.ball, box, { zIndex: definition.orbit === 0 ? 14 : 10 }, flight]}>
      <Image
        source={asset}
        resizeMode="contain"
        fadeDuration={0}
        onLoadEnd={props.onLoadEnd}
        style={styles.image}
      />
      <Animated.View style={[styles.streak, shimmer]} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  ball: { position: 'absolute' },
  image: { width: '100%', height: '100%' },
  streak: {
    position: 'absolute',
    left: '20%',
    top: '12%',
    width: '30%',
    height: '12%',
    borderRadius: 100,
    backgroundColor: 'rgba(255, 255, 255, 0.52)',
  },
});
