/*
 * Draws a bubble with the time left above a progress track, placed by two shared values that the
 * caller owns. The text comes from countdownTip and is worked out again as the clock moves on,
 * once a second. The position is computed in animated styles instead, so it follows the progress
 * without a render. The bubble reports its own width on layout, and the clamping depends on it.
 */
import { StyleSheet, View } from 'react-native';
import Animated, {
  FadeIn,
  FadeOut,
  useAnimatedStyle,
  useSharedValue,
  type SharedValue,
} from 'react-native-reanimated';
import { useLocalized } from '@/i18n/useLocalized';
import { useReducedMotionSetting } from '@/ui/motion/reducedMotion';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { countdownTip } from './countdown';
import { useClock } from './liveProgress';

const FADE_MS = 160;
const TIP_ARROW = 10;

type Props = Parameters<typeof countdownTip>[0] & Record<'progress' | 'width', SharedValue<number>>;

/** The exact countdown, over the knob but never outside the track. */
export function TrackTip({ progress, width, ...state }: Props) {
  const now = useClock(1_000);
  const text = useLocalized(countdownTip)(state, now);
  const fades = !useReducedMotionSetting();
  const ownWidth = useSharedValue(0);
  const bubble = useAnimatedStyle(() => {
    // On a track 300 wide with a bubble 80 wide, progress 0.04 gives 12 - 40 = -28, which is held
    // at 0, and progress 1 gives 260, which is held at 220. Until the first layout ownWidth is 0,
    // so the left edge starts at the knob.
    const centred = progress.get() * width.get() - ownWidth.get() / 2;
    return {
      transform: [{ translateX: Math.max(0, Math.min(centred, width.get() - ownWidth.get())) }],
    };
  });
  // Unlike the bubble, the arrow isn't clamped, so it keeps pointing at the knob when the bubble
  // is held at an end. The shift must come before the rotation, or it would run along the turned
  // axis.
  const arrow = useAnimatedStyle(() => ({
    transform: [{ translateX: progress.get() * width.get() - TIP_ARROW / 2 }, { rotate: '45deg' }],
  }));
  // Stays below the hooks, which have to run on every render.
  if (text === null) return null;

  return (
    <Animated.View
      entering={fades ? FadeIn.duration(FADE_MS) : undefined}
      exiting={fades ? FadeOut.duration(FADE_MS) : undefined}
      style={styles.tip}
    >
      <View needsOffscreenAlphaCompositing style={styles.translucent}>
        <Animated.View style={[styles.arrow, arrow]} />
        <Animated.View
          style={[styles.bubble, bubble]}
          onLayout={({ nativeEvent }) => ownWidth.set(nativeEvent.layout.width)}
        >
          <AppText tabular style={styles.text}>
            {text}
          </AppText>
        </Animated.View>
      </View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  tip: { position: 'absolute', left: 0, right: 0, bottom: 22, pointerEvents: 'none' },
  translucent: { opacity: 0.92, paddingBottom: 7 },
  bubble: {
    alignSelf: 'flex-start',
    paddingVertical: 6,
    paddingHorizontal: 10,
    borderRadius: 10,
    backgroundColor: colors.text,
  },
  arrow: {
    position: 'absolute',
    bottom: 3,
    width: TIP_ARROW,
    height: TIP_ARROW,
    backgroundColor: colors.text,
  },
  text: { fontFamily: fonts.bodyMedium, fontSize: 13, color: colors.card },
});
