/*
 * Animates the change from one header to the next with a single shared progress that runs from 0
 * to 1. Each layer has an entry that says in which part of the progress it fades and moves, and
 * one hook turns an entry into an animated style. The stagger comes from these spans alone, so
 * there are no delays to keep in step.
 */
import { useEffect } from 'react';
import {
  interpolate,
  ReduceMotion,
  useAnimatedStyle,
  useSharedValue,
  withSpring,
  withTiming,
  type SharedValue,
} from 'react-native-reanimated';
import { useReducedMotionSetting } from '@/ui/motion/reducedMotion';
import { SPRING } from '@/ui/tokens/motion';

type Span = readonly [number, number];

/** `fade` and `move` are spans of the morph's progress; the rest are start values, or end values when leaving. */
type Layer = { fade: Span; move?: Span; y?: number; scale?: number; turn?: number; leaves?: true };

/**
 * Gone at 0.4, while the new title starts to show at 0.15, so the two overlap for a moment.
 */
const OLD: Layer = { fade: [0, 0.4], move: [0, 0.5], y: -8, leaves: true };
const AVATAR: Layer = { fade: [0.05, 0.5], scale: 0.6, turn: -14 };
const TITLE: Layer = { fade: [0.15, 0.65], y: 10 };
const SUBTITLE: Layer = { fade: [0.25, 0.75], y: 14 };
const RIGHT: Layer = { fade: [0.3, 0.9], scale: 0.85 };

/** The styles of the header's layers while one header turns into another; at rest when `morphs` is false. */
export function useHeaderMorph(morphs: boolean) {
  const reducedMotion = useReducedMotionSetting();
  // Without a morph it starts at the end, so the first frame is already at rest.
  const progress = useSharedValue(morphs ? 0 : 1);
  useEffect(() => {
    if (!morphs) return;
    // `ReduceMotion.Never` keeps this fade running when the system asks for less motion; otherwise
    // it would jump to the end.
    const crossFade = { duration: 200, reduceMotion: ReduceMotion.Never };
    progress.set(reducedMotion ? withTiming(1, crossFade) : withSpring(1, SPRING));
  }, [morphs, reducedMotion, progress]);

  return {
    oldTexts: useLayer(progress, OLD, reducedMotion),
    oldAvatar: useLayer(progress, OLD, reducedMotion),
    avatar: useLayer(progress, AVATAR, reducedMotion),
    title: useLayer(progress, TITLE, reducedMotion),
    subtitle: useLayer(progress, SUBTITLE, reducedMotion),
    right: useLayer(progress, RIGHT, reducedMotion),
  };
}

/**
 * `away` is the distance from the resting place: it falls from 1 to 0 for an entering layer and
 * rises from 0 to 1 for a leaving one. For the title at progress 0.5 it is 0.5, so the shift is 5
 * and the opacity 0.7. Clamping holds the end values when the spring overshoots.
 */
function useLayer(progress: SharedValue<number>, layer: Layer, reducedMotion: boolean) {
  const { fade, move = [0, 1], y = 0, scale = 1, turn = 0, leaves } = layer;
  return useAnimatedStyle(() => {
    const [start, end] = leaves ? [1, 0] : [0, 1];
    // With reduced motion nothing shifts, scales or turns; only the opacity changes.
    const away = reducedMotion ? 0 : interpolate(progress.get(), move, [end, start], 'clamp');
    return {
      opacity: interpolate(progress.get(), fade, [start, end], 'clamp'),
      transform: [
        { translateY: y * away },
        { scale: 1 + (scale - 1) * away },
        { rotate: `${turn * away}deg` },
      ],
    };
  });
}
