/*
 * Paints the soft colour wash behind the orbit scene and, when motion is given, the two orbit
 * rings on top of it. Positions and radii are stored as shares and multiplied by the window's
 * width and the scene's height, so the picture follows the layout. The intro brings in both parts,
 * while the exit fades the rings and leaves the wash alone.
 */
import { StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import Svg, { Ellipse } from 'react-native-svg';
import { lerp, range } from '@/lib/easing';
import { absoluteFill } from '@/ui/tokens/shape';
import { Glow } from '../scene/Glow';
import { pose } from '../scene/pose';
import type { Readable } from '../scene/sceneClock';
import { ORBITS, type OrbitLayout } from './orbitLayout';

export type BackdropMotion = { intro: Readable<number>; exit: Readable<number> };

type Props = {
  width: number;
  height: number;
  layout: OrbitLayout;
  /** Without it the wash stays at full strength and there are no rings. */
  motion?: BackdropMotion;
};

/** In shares of the window's width and the scene's height. */
const GLOWS = [
  { x: -0.03, y: 0.36, radiusX: 0.64, radiusY: 0.58, color: '#ADE6FF', opacity: 0.82 },
  { x: 1.05, y: 0.29, radiusX: 0.61, radiusY: 0.56, color: '#FFD7D1', opacity: 0.68 },
  { x: 0.54, y: 0.1, radiusX: 0.43, radiusY: 0.33, color: '#EDE4FA', opacity: 0.72 },
  { x: 0.51, y: 0.49, radiusX: 0.25, radiusY: 0.2, color: '#F8F9FF', opacity: 0.66 },
];

export function OrbitBackdrop({ width, height, layout, motion }: Props) {
  const { sceneHeight } = layout;
  const intro = motion?.intro;
  // Hooks must run on every render, so a missing motion is handled inside the worklet: progress
  // counts as 1, which gives opacity 1 and scale 1. With motion, the wash starts at opacity 0.3
  // and scale 1.035.
  const wash = useAnimatedStyle(() => {
    const progress = intro ? intro.get() : 1;
    return pose({
      opacity: lerp(0.3, 1, range(progress, 0, 0.62)),
      scale: lerp(1.035, 1, range(progress, 0, 0.8)),
    });
  });
  return (
    <>
      <Animated.View style={[styles.layer, wash]}>
        {GLOWS.map(({ x, y, radiusX, radiusY, color, opacity }) => (
          <Glow
            key={color}
            x={x * width}
            y={y * sceneHeight}
            radius={radiusX * width}
            radiusY={radiusY * sceneHeight}
            color={color}
            opacity={opacity}
          />
        ))}
      </Animated.View>
      {motion && <Rings width={width} height={height} layout={layout} motion={motion} />}
    </>
  );
}

/**
 * A component of its own, so that its animated style exists only when there is motion to read. The
 * ellipses use the same centre, shares and dimensions as OrbitBall, so the orbs run along them;
 * changing one side alone would pull them apart. In a window 430 wide the inner radius is 0.328 ×
 * 430, about 141.
 */
function Rings({ width, height, layout, motion: { intro, exit } }: Required<Props>) {
  // A product of both fades, so an exit that begins before the rings have fully appeared still
  // takes them to 0.
  const fade = useAnimatedStyle(() => ({
    opacity: 0.88 * range(intro.get(), 0.035, 0.42) * (1 - range(exit.get(), 0.05, 0.82)),
  }));
  return (
    <Animated.View style={[styles.layer, fade]}>
      <Svg width={width} height={height}>
        {ORBITS.map(({ radiusX, radiusY }, index) => (
          <Ellipse
            key={index}
            cx={width / 2}
            cy={layout.centerY}
            rx={radiusX * width}
            ry={radiusY * layout.sceneHeight}
            fill="none"
            stroke="#FFFFFF"
            strokeOpacity={index === 0 ? 0.95 : 0.9}
            strokeWidth={index === 0 ? 1.25 : 1.15}
          />
        ))}
      </Svg>
    </Animated.View>
  );
}

const styles = StyleSheet.create({ layer: { ...absoluteFill, pointerEvents: 'none' } });
