/*
 * Animates content between closed and open by clipping an outer view to a shared height, while the
 * content inside keeps its natural one. A change of open sets the phase to moving, the effect or a
 * layout starts a run, and the end of the latest run settles the phase and reports it. React state
 * holds the phase; height and opacity are shared values, which animate without a render.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react';
import { type LayoutChangeEvent, StyleSheet } from 'react-native';
import Animated, {
  Easing,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
  type WithTimingConfig,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { createLatestRequest } from '@/lib/async/latestRequest';
import { inertProps } from '@/platform/accessibility/inertProps';
import { absoluteFill } from '../tokens/shape';
import { type MotionReport, useMotionMeter } from './motionMeter';
import { SceneActiveProvider, useSceneActive } from './sceneActivity';
import { SOFT_EDGE_STOPS, softEdgeColors } from './softEdge';

const EDGE = 56;
const REVEAL_SHIFT = 10;
const FADE = { duration: 200 };
const EASING = Easing.bezier(0.22, 1, 0.36, 1);

export type BodyMotion = {
  /** The background colour that the bottom edge fades into while animating. */
  surface: string;
  /** "height" unrolls the content; "reveal" makes room at once and fades it in. */
  motion?: 'height' | 'reveal';
  /** Of the height, in ms; by default taller content takes longer. */
  duration?: number;
  fadeIn?: WithTimingConfig;
  onMotionEnd?: (measured: MotionReport & { opening: boolean; heightPx: number }) => void;
};

type CollapsibleBodyProps = BodyMotion & {
  open: boolean;
  /**
   * Called when a closing run ends without having been overtaken by another.
   */
  onClosed: () => void;
  children: ReactNode;
};

/**
 * Content 1000 high takes 220 + 250 = 470 ms. Up to 400 high it stays at 320 ms, and from 1600 on
 * at 620 ms.
 */
function heightMotionMs(contentHeight: number): number {
  return Math.min(620, Math.max(320, 220 + contentHeight / 4));
}

/** The content of a collapsible block, clipped to the height that is shown of it. */
export function CollapsibleBody({
  open,
  surface,
  motion = 'height',
  duration,
  fadeIn,
  onMotionEnd,
  onClosed,
  children,
}: CollapsibleBodyProps) {
  const outerActive = useSceneActive();
  // A block mounted closed has nothing to finish. One mounted open begins as moving, because its
  // height is still unknown.
  const [last, setLast] = useState({ open, finished: !open });
  // Adjusted during render instead of in an effect, so a new value of open is not shown with the
  // old phase.
  if (last.open !== open) setLast({ open, finished: false });
  const phase = last.finished ? (open ? 'open' : 'closed') : 'moving';

  // Tells the latest run from those before it. The state's initializer creates it once for the
  // life of the component.
  const [runs] = useState(createLatestRequest);
  // Kept twice: this ref for the code that starts runs, and the shared value below for the soft
  // edge's animated style.
  const naturalHeight = useRef(0);
  const contentHeight = useSharedValue(0);
  const shownHeight = useSharedValue(0);
  const opacity = useSharedValue(open && !fadeIn ? 1 : 0);
  const meter = useMotionMeter([shownHeight, opacity]);

  function run() {
    const height = naturalHeight.current;
    const isLatest = runs.begin();

    function end() {
      // The call is scheduled from the animation's callback, so a newer run may have begun by the
      // time it arrives. Without this check an old close could unmount content that has been
      // reopened.
      if (!isLatest()) return;
      const measured = meter.end();
      if (measured) onMotionEnd?.({ ...measured, opening: open, heightPx: Math.round(height) });
      setLast({ open, finished: true });
      if (!open) onClosed();
    }

    if (motion === 'height') {
      const timing = { duration: duration ?? heightMotionMs(height), easing: EASING };
      shownHeight.set(
        withTiming(open ? height : 0, timing, (finished) => {
          // Not finished means that another animation took over the value, and that one reports
          // its own end.
          if (finished) scheduleOnRN(end);
        }),
      );
      return;
    }
    // Opening makes the full room before the fade. Closing keeps it until the fade is over, when
    // the callback sets the height to 0.
    if (open) shownHeight.set(height);
    opacity.set(
      withTiming(open ? 1 : 0, { duration: open ? 260 : 160, easing: EASING }, (finished) => {
        if (!finished) return;
        if (!open) shownHeight.set(0);
        scheduleOnRN(end);
      }),
    );
  }

  // An effect event sees the latest props and phase without making them dependencies, so new
  // callbacks or a new duration don't restart the motion.
  const start = useEffectEvent(() => {
    if (phase === 'closed') return;
    if (onMotionEnd) meter.begin();
    if (motion === 'height') {
      // A custom fadeIn applies to opening; closing uses the 200 ms fade.
      opacity.set(withTiming(open ? 1 : 0, (open && fadeIn) || FADE));
    }
    // Content that has yet to be measured opens with its first layout.
    if (!open || naturalHeight.current > 0) run();
  });
  useEffect(() => start(), [open]);

  function onLayout({ nativeEvent: { layout } }: LayoutChangeEvent) {
    naturalHeight.current = layout.height;
    contentHeight.set(layout.height);
    // While closed the height is just recorded, which lets preloaded content open without waiting
    // for a layout.
    if (!open) return;
    // Once open, the block follows its content's height directly. A layout during the opening
    // starts a new run towards the new height instead.
    if (phase === 'open') shownHeight.set(layout.height);
    else run();
  }

  const clipped = useAnimatedStyle(() => ({ height: shownHeight.get() }));
  // In a reveal the content slides down into place as it appears: at opacity 0.5 it is shifted by
  // (0.5 - 1) × 10 = -5, and at 1 not at all.
  const revealed = useAnimatedStyle(() => ({
    opacity: opacity.get(),
    transform: [{ translateY: motion === 'reveal' ? (opacity.get() - 1) * REVEAL_SHIFT : 0 }],
  }));

  return (
    <Animated.View
      aria-hidden={phase === 'closed'}
      pointerEvents={phase === 'closed' ? 'none' : 'auto'}
      style={[phase !== 'open' && styles.clip, clipped]}
    >
      <Animated.View
        onLayout={onLayout}
        style={[styles.content, revealed]}
        {...(phase === 'closed' && inertProps)}
      >
        <SceneActiveProvider active={outerActive && phase !== 'closed'}>
          {children}
        </SceneActiveProvider>
      </Animated.View>
      {phase === 'moving' && motion === 'height' && (
        <SoftEdge surface={surface} contentHeight={contentHeight} shownHeight={shownHeight} />
      )}
    </Animated.View>
  );
}

type SoftEdgeProps = {
  surface: string;
  contentHeight: SharedValue<number>;
  shownHeight: SharedValue<number>;
};

/** Solid while much is hidden, and gone when all of the content shows. */
function SoftEdge({ surface, contentHeight, shownHeight }: SoftEdgeProps) {
  const fading = useAnimatedStyle(() => {
    // With 28 of the content still hidden the edge is at 28 / 56 = 0.5; from 56 on the clamp keeps
    // it solid.
    const hidden = (contentHeight.get() - shownHeight.get()) / EDGE;
    return { opacity: Math.min(1, Math.max(0, hidden)) };
  });
  return (
    <Animated.View pointerEvents="none" style={[styles.edge, fading]}>
      <LinearGradient
        colors={softEdgeColors(surface)}
        locations={SOFT_EDGE_STOPS}
        style={absoluteFill}
      />
    </Animated.View>
  );
}

/**
 * Being absolute, the content doesn't shrink with the clipped view around it, so its layout still
 * reports the natural height. It also gives that view no height, which is why shownHeight has to
 * be kept up to date even when open.
 */
const styles = StyleSheet.create({
  clip: { overflow: 'hidden' },
  content: { position: 'absolute', top: 0, left: 0, right: 0 },
  edge: { position: 'absolute', left: 0, right: 0, bottom: 0, height: EDGE },
});
