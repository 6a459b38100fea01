/*
 * Draws the first slide as a card that starts large enough to fill the screen and then settles
 * into its place in the layout. The shared value `full` goes from 1 to 0 and drives the scale and
 * the vertical shift together. The card has its final size in the layout from the start, so the
 * texts below it don't move. Pressing it asks for a replay.
 */
import { useEffect } from 'react';
import { Image, Pressable, StyleSheet, useWindowDimensions } from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated';
import { useT } from '@/i18n/translate';
import { PRIVATE_VIEW_PROPS } from '@/ui/feedback/Private';
import { RefreshIcon } from '@/ui/icons/icons';
import { useReducedMotionSetting } from '@/ui/motion/reducedMotion';
import { tap } from '@/ui/tokens/haptics';
import { absoluteFill, disc } from '@/ui/tokens/shape';
import { Appear } from './Appear';

/**
 * The cover and the backdrop of `DeckRating` both fade in over this time, and the shrinking waits
 * until it has passed.
 */
export const DISSOLVE_MS = 240;
export const RATING_BACKGROUND = '#101113';
export const COVER_TOP = 8;
/**
 * Counted from mounting: 240 ms of fading and then 760 ms of shrinking.
 */
const COVER_MS = 1000;
const CARD = { width: 150, height: 246, borderRadius: 18 };
/** How far the round corners cut into the card; they must lie outside the screen at the start. */
const CORNER_CUT = CARD.borderRadius * (2 - Math.SQRT2);
const SHRINK = { duration: COVER_MS - DISSOLVE_MS, easing: Easing.bezier(0.2, 0, 0, 1) };

type Props = { uri: string | null; topInset: number; onReplay: () => void };

/** The first slide, which fills the screen and then shrinks into a card. */
export function RatingCover({ uri, topInset, onReplay }: Props) {
  const t = useT();
  const { width, height } = useWindowDimensions();
  const reduced = useReducedMotionSetting();
  // With reduced motion it starts at 0, so the card is in place at once and the animation to 0
  // shows nothing.
  const full = useSharedValue(reduced ? 0 : 1);
  useEffect(() => {
    full.set(withDelay(DISSOLVE_MS, withTiming(0, SHRINK)));
  }, [full]);
  // How far the card's centre lies above the screen's. With a height of 844 and an inset of 47 it
  // is 422 - (47 + 8 + 123) = 244.
  const drop = height / 2 - (topInset + COVER_TOP + CARD.height / 2);
  // The larger ratio is taken so that both sides are covered. On a 390 by 844 screen the ratios
  // are about 2.80 and 3.58, so the card starts at 3.58 times its size and overlaps the sides.
  const scale = Math.max(width / (CARD.width - CORNER_CUT), height / (CARD.height - CORNER_CUT));
  // The shift stands before the scale, so it is measured in screen points and isn't multiplied by
  // the scale.
  const shrinking = useAnimatedStyle(() => ({
    transform: [{ translateY: drop * full.get() }, { scale: 1 + (scale - 1) * full.get() }],
  }));

  return (
    <Animated.View {...PRIVATE_VIEW_PROPS} style={shrinking}>
      <Appear duration={DISSOLVE_MS}>
        <Pressable
          role="button"
          aria-label={t('agent.rateReplay')}
          style={styles.card}
          onPress={() => {
            tap();
            onReplay();
          }}
        >
          {uri && <Image source={{ uri }} resizeMode="cover" style={absoluteFill} />}
          <Appear delay={760} duration={320} style={styles.badge}>
            <RefreshIcon size={19} color={RATING_BACKGROUND} />
          </Appear>
        </Pressable>
      </Appear>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  card: { ...CARD, overflow: 'hidden', backgroundColor: '#1B1D23' },
  badge: {
    ...disc(36),
    position: 'absolute',
    right: 10,
    bottom: 10,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(255, 255, 255, 0.92)',
  },
});
