/*
 * Cuts tall content to a fixed height under a fade, with a toggle that opens and closes it. The
 * content is laid out absolutely inside the clip, so it reports its natural height even while cut,
 * and that height decides whether the fade and the toggle appear. React state holds the natural
 * height and `expanded`, while a shared value holds the height on screen, which both the clip and
 * the fade follow.
 */
import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { TapTarget } from '@/ui/controls/TapTarget';
import { useReducedMotionSetting } from '@/ui/motion/reducedMotion';
import { SOFT_EDGE_STOPS, softEdgeColors } from '@/ui/motion/softEdge';
import { AppText } from '@/ui/text/AppText';
import { assignmentStyles as shared } from '../assignmentStyles';

/** Content that is only this much too tall is shown whole. */
const TOLERANCE = 2;
/**
 * Starts fast and settles slowly, for opening and closing alike.
 */
const UNFOLD = { duration: 380, easing: Easing.bezier(0.22, 1, 0.36, 1) };

type Props = {
  collapsedHeight: number;
  /**
   * Also the distance over which the fade vanishes as the clip opens. It is used as a divisor, so
   * it must be above zero.
   */
  fadeHeight: number;
  /** The colour behind the block. */
  surface: string;
  moreLabel: string;
  lessLabel: string;
  testID?: string;
  children: ReactNode;
};

/** Shows its content cut to a height, with a toggle that opens it in full. */
export function ClampedBlock(props: Props) {
  const { collapsedHeight, fadeHeight, surface, testID = 'clamped-block' } = props;
  const [expanded, setExpanded] = useState(false);
  // Zero until the first layout, so the block starts at the collapsed height with neither fade nor
  // toggle.
  const [natural, setNatural] = useState(0);
  const shown = useSharedValue(collapsedHeight);
  const reducedMotion = useReducedMotionSetting();
  const clip = useAnimatedStyle(() => ({ height: shown.get() }));
  // Full strength while at least `fadeHeight` is still hidden, then weaker in step with what is
  // left. With 200 natural, 180 shown and a fade of 42, the opacity is 20 / 42, about 0.48.
  const fade = useAnimatedStyle(() => ({
    opacity: Math.min(1, Math.max(0, (natural - shown.get()) / fadeHeight)),
  }));
  // With 94.5 collapsed the limit is 96.5: content of 96 is shown whole, content of 97 is cut.
  const isTall = (height: number) => height > collapsedHeight + TOLERANCE;
  // Colours and stops are matched by index, and 0.5 is written as `50%`. A colour without a stop
  // goes to the end.
  const stops = softEdgeColors(surface).map(
    (color, index) => `${color} ${(SOFT_EDGE_STOPS[index] ?? 1) * 100}%`,
  );

  function measure(height: number) {
    // A repeated report of the same height is ignored, so it can't break off a running animation
    // by setting the height outright.
    if (height === natural) return;
    setNatural(height);
    // Set at once, without animation. Short content gets a clip of its own height, and an open
    // block follows content that grows.
    shown.set(isTall(height) && !expanded ? collapsedHeight : height);
  }

  function toggle() {
    // `expanded` still holds the state before the press here, so the target is the opposite one.
    const height = expanded ? collapsedHeight : natural;
    setExpanded(!expanded);
    shown.set(reducedMotion ? height : withTiming(height, UNFOLD));
  }

  return (
    <View testID={testID}>
      <Animated.View testID={`${testID}-clip`} style={[styles.clip, clip]}>
        <View
          testID={`${testID}-content`}
          style={styles.content}
          onLayout={({ nativeEvent }) => measure(nativeEvent.layout.height)}
        >
          {props.children}
        </View>
        {isTall(natural) && (
          <Animated.View
            testID={`${testID}-fade`}
            style={[
              styles.fade,
              {
                height: fadeHeight,
                backgroundImage: `linear-gradient(to bottom, ${stops.join(', ')})`,
              },
              fade,
            ]}
          />
        )}
      </Animated.View>
      {isTall(natural) && (
        <TapTarget
          testID={`${testID}-toggle`}
          aria-expanded={expanded}
          hitSlop={8}
          onPress={toggle}
          style={styles.toggle}
        >
          <AppText style={shared.link}>{expanded ? props.lessLabel : props.moreLabel}</AppText>
        </TapTarget>
      )}
    </View>
  );
}

/**
 * The fade lies over the content, so it takes no pointer events and lets presses reach what is
 * below.
 */
const styles = StyleSheet.create({
  clip: { overflow: 'hidden' },
  content: { position: 'absolute', top: 0, left: 0, right: 0 },
  fade: { position: 'absolute', bottom: 0, left: 0, right: 0, pointerEvents: 'none' },
  toggle: { alignSelf: 'flex-start', marginTop: 8 },
});
