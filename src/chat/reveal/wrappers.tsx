/*
 * Wrappers that tie parts of an answer to the moving front. Each adds its own layout position to
 * the base it gets from the context, which gives its trigger line in the answer's coordinates;
 * units and groups hand that line down as the base for their content. Text is uncovered by a
 * curtain, a unit fades and rises, and a group only relays its position. Outside a reveal they are
 * plain views.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { use, useState, type ReactNode } from 'react';
import {
  StyleSheet,
  View,
  type LayoutChangeEvent,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import Animated, {
  Easing,
  useAnimatedReaction,
  useAnimatedStyle,
  useDerivedValue,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { SOFT_EDGE_STOPS, softEdgeColors } from '@/ui/motion/softEdge';
import { absoluteFill } from '@/ui/tokens/shape';
import { EDGE, RevealContext, UNIT_MS, type Reveal } from './revealContext';

const UNIT_RISE = 12;
const UNIT_EASING = Easing.bezier(0.22, 1, 0.36, 1);
/**
 * Far below any front, so that nothing counts as reached before its layout is known.
 */
const NOT_LAID_OUT = 1e9;

type Props = { style?: StyleProp<ViewStyle>; children: ReactNode };
type AnimatedProps = Props & { reveal: Reveal; offset?: number };

/** Text, uncovered from the top by a soft-edged curtain. */
export function RevealText(props: Props) {
  const reveal = useRevealAtMount();
  return reveal ? <CurtainedText {...props} reveal={reveal} /> : <View {...props} />;
}

/** A block that fades in and rises when the front is `offset` past its top. */
export function RevealUnit({ offset, ...props }: Props & { offset?: number }) {
  const reveal = useRevealAtMount();
  return reveal ? <RisingUnit {...props} offset={offset} reveal={reveal} /> : <View {...props} />;
}

/** Only passes its position on to the wrappers inside it. */
export function RevealGroup(props: Props) {
  const reveal = useRevealAtMount();
  return reveal ? <Group {...props} reveal={reveal} /> : <View {...props} />;
}

/** Decided once, so that the content isn't remounted when the reveal ends. */
function useRevealAtMount(): Reveal | null {
  // The initial state is kept for good, while `useTrigger` reads the live context to learn when
  // the reveal ends.
  const [reveal] = useState(use(RevealContext));
  return reveal;
}

function useTrigger(reveal: Reveal, offset = 0) {
  const { base } = reveal;
  const y = useSharedValue(NOT_LAID_OUT);
  // Layout positions are relative to the parent: base 300, y 40 and offset 20 give 360. A
  // positioned view between two wrappers must therefore be a `RevealGroup`, or its position is
  // missing from the sum.
  const trigger = useDerivedValue(() => base.get() + y.get() + offset);
  const running = use(RevealContext) !== null;
  return {
    trigger,
    running,
    inner: running ? { ...reveal, base: trigger } : null,
    onLayout: ({ nativeEvent }: LayoutChangeEvent) => y.set(nativeEvent.layout.y),
  };
}

function CurtainedText({ reveal, style, children }: AnimatedProps) {
  const { front, surface } = reveal;
  const { trigger, running, onLayout } = useTrigger(reveal);
  // The lower end of the soft edge follows the front. With the front at 300 and the trigger at 200
  // the shift is 300 - 84 - 200 = 16, so the edge covers 16 to 100 of the text. The lower limit
  // keeps the text fully covered until the front arrives.
  const shift = useAnimatedStyle(() => ({
    transform: [{ translateY: Math.max(-EDGE, front.get() - EDGE - trigger.get()) }],
  }));
  return (
    <View onLayout={onLayout} style={[style, running && styles.clipped]}>
      {children}
      {running && (
        <Animated.View style={[styles.curtain, shift]}>
          <LinearGradient
            colors={softEdgeColors(surface)}
            locations={SOFT_EDGE_STOPS}
            style={styles.edge}
          />
          <View style={[styles.cover, { backgroundColor: surface }]} />
        </Animated.View>
      )}
    </View>
  );
}

function RisingUnit({ reveal, offset, style, children }: AnimatedProps) {
  const { front } = reveal;
  const { trigger, running, inner, onLayout } = useTrigger(reveal, offset);
  const progress = useSharedValue(0);
  // Acts on the crossing, not on each frame, so the fade isn't restarted while the front moves on.
  useAnimatedReaction(
    () => front.get() >= trigger.get(),
    (reached, before) => {
      if (reached && !before)
        progress.set(withTiming(1, { duration: UNIT_MS, easing: UNIT_EASING }));
    },
  );
  // At progress 0.75 the block is 3 points below its place. Once the reveal is over it is shown in
  // full, even if the front never reached it.
  const rise = useAnimatedStyle(() => {
    const shown = running ? progress.get() : 1;
    return { opacity: shown, transform: [{ translateY: (1 - shown) * UNIT_RISE }] };
  });
  return (
    <Animated.View onLayout={onLayout} style={[style, rise]}>
      <RevealContext value={inner}>{children}</RevealContext>
    </Animated.View>
  );
}

function Group({ reveal, style, children }: AnimatedProps) {
  const { inner, onLayout } = useTrigger(reveal);
  return (
    <View onLayout={onLayout} style={style}>
      <RevealContext value={inner}>{children}</RevealContext>
    </View>
  );
}

/**
 * The curtain is one edge taller than the text: raised by that much it still covers the bottom,
 * and the clipping hides the part above. The cover overlaps the gradient by a point to leave no
 * gap between them.
 */
const styles = StyleSheet.create({
  clipped: { overflow: 'hidden' },
  curtain: { ...absoluteFill, bottom: -EDGE, pointerEvents: 'none' },
  edge: { height: EDGE },
  cover: { flex: 1, marginTop: -1 },
});
